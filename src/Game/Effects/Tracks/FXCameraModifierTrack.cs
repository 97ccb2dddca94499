/// <summary>
/// Runs timed events without a usual kind, so the short form needs an "eventId" in Keys.
/// </summary>
public sealed class FXCameraModifierTrack : FXTrack;
