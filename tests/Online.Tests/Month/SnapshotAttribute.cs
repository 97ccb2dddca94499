namespace Brask.Tests.Month;

/// <summary>Marks a method of <see cref="MonthTest"/> that returns what some managers hold, in a form that can be written as JSON.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SnapshotAttribute : Attribute;
