namespace Engine;

/// <summary>Calls OnFrame or OnLateFrame on the components that override it, in the order of enabling.</summary>
internal sealed class FrameHooks(Hooks hook)
{
    private static readonly FrameHooks frame = new(Hooks.Frame);
    private static readonly FrameHooks late = new(Hooks.LateFrame);

    private readonly List<Component?> components = [];
    private int gaps;

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Update, frame.Run);
        FrameLoop.Add(FrameStep.Late, late.Run);
    }

    public static void Register(Component component)
    {
        frame.Add(component, ref component.FrameSlot);
        late.Add(component, ref component.LateFrameSlot);
    }

    public static void Unregister(Component component)
    {
        frame.Free(ref component.FrameSlot);
        late.Free(ref component.LateFrameSlot);
    }

    private ref FrameHookSlot SlotOf(Component component) =>
        ref hook == Hooks.Frame ? ref component.FrameSlot : ref component.LateFrameSlot;

    private void Add(Component component, ref FrameHookSlot slot)
    {
        if ((component.Class.Hooks & hook) == 0)
            return;
        components.Add(component);
        slot.Position = components.Count;
    }

    private void Free(ref FrameHookSlot slot)
    {
        if (slot.Position == 0)
            return;
        components[slot.Position - 1] = null;
        slot.Position = 0;
        gaps++;
    }

    private void Run()
    {
        // The list may grow during the loop: a re-enabled component moves to its end.
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not { Started: true } component)
                continue;
            ref var slot = ref SlotOf(component);
            if (slot.LastFrame == Clock.Frame)
                continue;
            slot.LastFrame = Clock.Frame;
            component.Call(hook);
        }
        if (gaps > 0)
            Compact();
    }

    private void Compact()
    {
        int next = 0;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not { } component)
                continue;
            components[next++] = component;
            SlotOf(component).Position = next;
        }
        components.RemoveRange(next, components.Count - next);
        gaps = 0;
    }
}
