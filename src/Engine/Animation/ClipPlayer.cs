namespace Engine;

/// <summary>Plays named clips on its object and what is below, one at a time.</summary>
public sealed partial class ClipPlayer : Component
{
    private readonly List<ClipState> states = [];

    /// <summary>In their order; the first is the default.</summary>
    public IReadOnlyList<Clip> Clips { get; set; } = [];

    /// <summary>Plays the default clip whenever it is switched on.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>Keeps its pace while <see cref="Clock.Scale"/> slows or stops the game, as windows must.</summary>
    public bool RealTime { get; set; }

    /// <summary>What plays now.</summary>
    public ClipState? Current => current?.State;

    /// <summary>How it plays that clip, or the default one; null if it has none.</summary>
    public ClipState? State(string? name = null)
    {
        foreach (var clip in Clips)
        {
            if (name is not null && clip.Name != name)
                continue;
            var state = states.Find(one => one.Clip == clip);
            if (state is null)
                states.Add(state = new ClipState(clip));
            return state;
        }
        return null;
    }

    /// <summary>Shows the clip at that time without playing it. No event comes of it.</summary>
    public void Pose(string? name, float time)
    {
        if (Destroyed || State(name) is not { } state)
            return;
        state.Bind(Object);
        state.Apply(time, weight: 1);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var player = (ClipPlayer)copy;
        player.Clips = Clips;
        (player.AutoPlay, player.RealTime) = (AutoPlay, RealTime);
        foreach (var state in states)
            player.states.Add(state.Copy());
    }

    protected override void OnEnable()
    {
        if (AutoPlay && current is null)
            Play();
    }
}
