namespace Brask.Sarvik.Managers;

/// <param name="Profile">Selects the icons.</param>
/// <param name="BadgeNumber">-1 leaves the number on the app's icon as it is.</param>
public sealed record LocalNotification(long DelaySeconds, string? Title, string Text, int Id, string Profile, int BadgeNumber);
