namespace Engine;

public static class EngineObjectExtensions
{
    /// <summary>Returns the object, or null if it has been destroyed. Use it for references kept across frames.</summary>
    public static T? Live<T>(this T? item) where T : class => item switch
    {
        EngineObject { Destroyed: true } => null,
        Transform { Object.Destroyed: true } => null,
        _ => item,
    };
}
