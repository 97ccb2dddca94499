using System.Reflection;

namespace Engine;

internal sealed partial class ComponentClass
{
    private Dictionary<string, Handler>? handlers;

    /// <summary>The handler methods by name, including private ones of base classes. The most derived wins.</summary>
    public IReadOnlyDictionary<string, Handler> Handlers => handlers ??= FindHandlers();

    public Handler? FindHandler(string name) => (handlers ??= FindHandlers()).GetValueOrDefault(name);

    private Dictionary<string, Handler> FindHandlers()
    {
        var found = new Dictionary<string, Handler>();
        for (var at = Type; at != typeof(Component); at = at.BaseType!)
            foreach (var method in at.GetMethods(OWN | BindingFlags.DeclaredOnly))
                if (method.IsDefined(typeof(HandlerAttribute)) && method.GetParameters().Length <= 1)
                    found.TryAdd(method.Name, new Handler(method));
        return found;
    }
}
