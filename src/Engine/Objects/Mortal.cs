namespace Engine;

/// <summary>What can be destroyed: objects and components.</summary>
public abstract class Mortal
{
    private static int lastId;

    private protected Mortal() => Id = Interlocked.Increment(ref lastId);

    /// <summary>Unique for the run, never reused.</summary>
    public int Id { get; }

    /// <summary>True once the removal has run. A merely marked object is still whole.</summary>
    public bool Destroyed { get; internal set; }

    /// <summary>Marked for the next removal point.</summary>
    internal bool Doomed { get; set; }
}

public static class MortalExtensions
{
    /// <summary>The object, or null once it is destroyed: the one idiom for absence.</summary>
    public static T? Live<T>(this T? thing) where T : class =>
        thing is Mortal { Destroyed: true } ? null : thing;
}
