namespace Brask.Events;

/// <summary>
/// Marks a stored text that names a game event, so that tools can offer
/// <see cref="GameEventsConstants.GetAllConstants"/> for it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GameEventsConstantsDropdownAttribute : Attribute;
