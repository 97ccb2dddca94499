namespace Brask.Sarvik.UI;

/// <summary>Marks a static method that opens a screen alone, on sample data: <c>./run --screen NAME</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleScreenAttribute : Attribute
{
    /// <summary>The prepared player who is signed in on the local server first. Without one the screen opens offline.</summary>
    public string? Player { get; init; }

    /// <summary>It goes by itself after a moment, so its picture doesn't wait until nothing moves.</summary>
    public bool IsBrief { get; init; }
}
