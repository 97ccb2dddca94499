namespace Engine;

/// <summary>Runs OnFrame and OnLateFrame of the components that have them, in the order of enabling.</summary>
internal sealed class FrameHooks(Hooks hook)
{
    private static readonly FrameHooks frame = new(Hooks.Frame);
    private static readonly FrameHooks late = new(Hooks.LateFrame);

    private readonly List<Component?> seats = [];
    private int gaps;

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Update, frame.Run);
        FrameLoop.Add(FrameStep.Late, late.Run);
    }

    public static void Join(Component component)
    {
        frame.Seat(component, ref component.FrameSeat);
        late.Seat(component, ref component.LateSeat);
    }

    public static void Leave(Component component)
    {
        frame.Free(ref component.FrameSeat);
        late.Free(ref component.LateSeat);
    }

    private ref FrameSeat SeatOf(Component component) =>
        ref hook == Hooks.Frame ? ref component.FrameSeat : ref component.LateSeat;

    private void Seat(Component component, ref FrameSeat seat)
    {
        if ((component.Class.Hooks & hook) == 0)
            return;
        seats.Add(component);
        seat.Place = seats.Count;
    }

    private void Free(ref FrameSeat seat)
    {
        if (seat.Place == 0)
            return;
        seats[seat.Place - 1] = null;
        seat.Place = 0;
        gaps++;
    }

    private void Run()
    {
        // The list may grow meanwhile: whoever was switched off and on again has moved to its end.
        for (int i = 0; i < seats.Count; i++)
        {
            if (seats[i] is not { Started: true } component)
                continue;
            ref var seat = ref SeatOf(component);
            if (seat.LastFrame == Clock.Frame)
                continue;
            seat.LastFrame = Clock.Frame;
            component.Call(hook);
        }
        if (gaps > 0)
            CloseGaps();
    }

    private void CloseGaps()
    {
        int next = 0;
        for (int i = 0; i < seats.Count; i++)
        {
            if (seats[i] is not { } component)
                continue;
            seats[next++] = component;
            SeatOf(component).Place = next;
        }
        seats.RemoveRange(next, seats.Count - next);
        gaps = 0;
    }
}
