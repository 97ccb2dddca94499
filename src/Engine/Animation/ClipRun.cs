namespace Engine;

/// <summary>One playback of a clip.</summary>
internal sealed class ClipRun(ClipPlayer player, ClipState state) : HostedOperation(player.Object, player)
{
    private int? firstFrame;
    private bool begun;
    private bool returning;

    public ClipState State => state;

    private bool Forward => state.Speed >= 0 != returning;

    /// <summary>Attaches it to the object, so that it ends with the object.</summary>
    public void Enter()
    {
        if (!Owner!.Hosted.Contains(this))
            Attach();
    }

    /// <summary>Applies the first frame immediately, so that the unanimated state is never drawn.</summary>
    public void Start()
    {
        firstFrame = Clock.Frame;
        if (state.Speed < 0 && state.Time <= 0)
            state.Time = state.Clip.Length;
        state.Bind(player.Object);
        state.Apply();
    }

    /// <summary>Advances, applies the pose and collects the events passed. Returns true at the end of the clip.</summary>
    public bool Advance(List<ClipEvent> passed)
    {
        if (!begun)
            PassStart(passed);
        begun = true;
        // A clip doesn't advance in the frame that starts it: that frame's delta elapsed before the start.
        bool ended = Clock.Frame != firstFrame && Move((player.RealTime ? Clock.RealStep : Clock.Delta) * MathF.Abs(state.Speed), passed);
        state.Apply();
        return ended;
    }

    public void Finish()
    {
        Leave();
        End(Ending.Finished);
    }

    private protected override bool Close(Ending ending)
    {
        if (Done)
            return false;
        Leave();
        EndQuietly(ending, FrameStep.Animate);
        return true;
    }

    private void Leave()
    {
        Detach();
        player.Forget(this);
        if (firstFrame is not null)
            state.Time = 0;
    }

    private bool Move(float left, List<ClipEvent> passed)
    {
        while (true)
        {
            float edge = Forward ? state.Clip.Length : 0;
            float room = MathF.Max(0, Forward ? edge - state.Time : state.Time);
            if (left < room)
            {
                MoveTo(state.Time + (Forward ? left : -left), passed);
                return false;
            }
            MoveTo(edge, passed);
            left -= room;
            if (state.Wrap == ClipWrap.Once)
                return true;
            if (state.Clip.Length <= 0)
                return false;
            if (state.Wrap == ClipWrap.PingPong)
            {
                returning = !returning;
                continue;
            }
            state.Time = state.Clip.Length - edge;
            PassStart(passed);
        }
    }

    private void MoveTo(float time, List<ClipEvent> passed)
    {
        var events = state.Clip.Events;
        float from = state.Time;
        state.Time = time;
        if (time > from)
        {
            for (int i = 0; i < events.Count; i++)
                if (events[i].At > from && events[i].At <= time)
                    passed.Add(events[i]);
        }
        else
        {
            for (int i = events.Count - 1; i >= 0; i--)
                if (events[i].At < from && events[i].At >= time)
                    passed.Add(events[i]);
        }
    }

    private void PassStart(List<ClipEvent> passed)
    {
        var events = state.Clip.Events;
        for (int i = 0; i < events.Count; i++)
            if (events[i].At == state.Time)
                passed.Add(events[i]);
    }
}
