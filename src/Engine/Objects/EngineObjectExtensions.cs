namespace Engine;

public static class EngineObjectExtensions
{
    /// <summary>The object, or null once it is destroyed: the one idiom for absence.</summary>
    public static T? Live<T>(this T? thing) where T : class => thing switch
    {
        EngineObject { Destroyed: true } => null,
        Transform { Object.Destroyed: true } => null,
        _ => thing,
    };
}
