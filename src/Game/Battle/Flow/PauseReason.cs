namespace Brask.Gameplay.Combat;

/// <summary>Why the simulation stands still. It runs again when no reason is left.</summary>
[Flags]
public enum PauseReason
{
    None = 0,

    /// <summary>A menu that covers the battle.</summary>
    Menu = 1 << 0,
    QuitDialog = 1 << 1,
    Cinematic = 1 << 2,
    BossIntro = 1 << 3,
    RoomTransit = 1 << 4,
    Timed = 1 << 5,
    ReviveOffer = 1 << 6,
    Dialogue = 1 << 7,

    /// <summary>A room that the party has just entered is being introduced.</summary>
    RoomIntro = 1 << 8,
}
