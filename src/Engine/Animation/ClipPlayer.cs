namespace Engine;

/// <summary>Plays named clips on its object tree, one at a time.</summary>
public sealed partial class ClipPlayer : Component
{
    private readonly List<ClipState> states = [];

    /// <summary>The available clips. The first is the default.</summary>
    public IReadOnlyList<Clip> Clips { get; set; } = [];

    /// <summary>Plays the default clip whenever the component is enabled.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>Ignores <see cref="Clock.Scale"/>, so that windows animate while the game is slowed or paused.</summary>
    public bool RealTime { get; set; }

    /// <summary>The playing clip, or null.</summary>
    public ClipState? Current => current?.State;

    /// <summary>The playback state of the named or default clip; null if there is no such clip.</summary>
    public ClipState? State(string? name = null)
    {
        for (int i = 0; i < Clips.Count; i++)
            if (name is null || Clips[i].Name == name)
                return StateOf(Clips[i]);
        return null;
    }

    private ClipState StateOf(Clip clip)
    {
        foreach (var state in states)
            if (state.Clip == clip)
                return state;
        var added = new ClipState(clip);
        states.Add(added);
        return added;
    }

    /// <summary>Applies the clip's pose at that time, without playing it or firing events.</summary>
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
        player.AutoPlay = AutoPlay;
        player.RealTime = RealTime;
        foreach (var state in states)
            player.states.Add(state.Copy());
    }

    protected override void OnEnable()
    {
        if (AutoPlay && current is null)
            Play();
    }
}
