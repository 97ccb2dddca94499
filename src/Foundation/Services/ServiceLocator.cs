namespace Brask.Pellam.Services;

/// <summary>
/// Finds the program's services by the exact type they were registered under. Main thread only.
/// </summary>
public static class ServiceLocator
{
    private static readonly Dictionary<Type, object?> _serviceProviders = [];

    /// <summary>
    /// Replaces any earlier provider, and disposes it if it is no longer registered under any type. Old managers must stop
    /// listening after a restart of the game.
    /// </summary>
    public static void Register<T>(T? serviceProvider) where T : class
    {
        _serviceProviders.Remove(typeof(T), out object? replaced);
        _serviceProviders.Add(typeof(T), serviceProvider);
        if (replaced is IDisposable disposable && !_serviceProviders.ContainsValue(replaced))
            Dispose(disposable);
    }

    /// <summary>For a service that must exist.</summary>
    /// <exception cref="InvalidOperationException">Names the service that is not registered.</exception>
    public static T Require<T>() where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"The service {typeof(T).Name} is not registered");

    /// <summary>For a service that may be absent, such as the battle's outside a battle.</summary>
    public static T? Get<T>() where T : class => (T?)_serviceProviders.GetValueOrDefault(typeof(T));

    /// <summary>Does nothing if another provider has replaced it.</summary>
    public static void Unregister<T>(T? serviceProvider) where T : class
    {
        if (_serviceProviders.TryGetValue(typeof(T), out object? registered)
            && ReferenceEquals(registered, serviceProvider))
        {
            _serviceProviders.Remove(typeof(T));
        }
    }

    public static bool IsRegistered<T>() where T : class => _serviceProviders.ContainsKey(typeof(T));

    /// <summary>Disposes every provider, the newest first. They stay registered for whatever ends after them.</summary>
    public static void DisposeAll()
    {
        foreach (var provider in _serviceProviders.Values.OfType<IDisposable>().Distinct().Reverse().ToList())
            Dispose(provider);
    }

    public static void Clear() => _serviceProviders.Clear();

    private static void Dispose(IDisposable replaced)
    {
        try
        {
            replaced.Dispose();
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Could not dispose of the replaced {replaced.GetType()}: {failure}");
        }
    }
}
