namespace Brask.Sarvik;

/// <summary>Tells editing tools which texts a field can have.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StringListAttribute : Attribute
{
    public StringListAttribute(params string[] list) => List = list;

    /// <summary>Asks a public static method for the texts.</summary>
    public StringListAttribute(Type type, string methodName, params object[] parameters)
    {
        if (type.GetMethod(methodName) is { } method)
            List = method.Invoke(null, parameters) as string[];
        else
            Engine.Log.Error($"NO SUCH METHOD {methodName} FOR {type.FullName}");
    }

    public delegate string[] GetStringList();

    /// <summary>Null if the method doesn't exist or gives something else.</summary>
    public string[]? List { get; }
}
