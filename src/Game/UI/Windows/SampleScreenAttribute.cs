namespace Brask.Sarvik.UI;

/// <summary>Marks a static method that opens a screen alone, on sample data: <c>./run --screen NAME</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleScreenAttribute : Attribute;
