using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A room of a castle that the player besieges, or tests. It may become part of the attack's path.</summary>
public sealed class CastleOverviewAttackRoomWidget : CastleOverviewRoomWidget
{
    public enum State
    {
        /// <summary>No part of the castle yet: the owner has not unlocked it.</summary>
        Empty = 0,

        /// <summary>Out of reach.</summary>
        Unavailable = 1,

        /// <summary>May be chosen next.</summary>
        Active = 2,
        Selected = 3,
    }

    private const float OUT_OF_REACH_SHADE = 0.35f;

    [Stored] private SceneObject ActiveGroup = null!;
    [Stored] private SceneObject SelectedGroup = null!;
    [Stored] private SceneObject EmptyGroup = null!;
    [Stored] private SceneObject SelectedSign = null!;

    /// <summary>The ring round the room. The path leads from middle to middle.</summary>
    [Stored] private UIRect Ring = null!;
    [Stored] private SceneObject EspionagedLayer = null!;

    private State state;

    protected override bool ReportsPointer => state != State.Empty;

    public override void Init(Config config)
    {
        base.Init(config);
        EspionagedLayer.Active = !config.IsLocal && CastleRooms.IsSpiedOn(Room);
        CheckState();
    }

    public State GetState() => state;

    public void ChangeState(State newState)
    {
        state = newState;
        CheckState();
    }

    /// <summary>Where the path meets the room.</summary>
    public Transform GetCenterTransform() => Ring;

    public override void MoveTo(UIRect place)
    {
        base.MoveTo(place);
        MovePart(Ring, place);
    }

    public override void OnUp()
    {
        if (state == State.Selected)
            base.OnUp();
    }

    private void CheckState()
    {
        if (RoomConfig.IsLocked)
            state = State.Empty;
        Darken(state == State.Empty ? LOCKED_SHADE : state == State.Unavailable ? OUT_OF_REACH_SHADE : 0);
        ActiveGroup.Active = state == State.Active;
        SelectedGroup.Active = SelectedSign.Active = state == State.Selected;
        EmptyGroup.Active = state == State.Empty;
    }
}
