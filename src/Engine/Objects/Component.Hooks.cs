namespace Engine;

// The hooks and when they run. An exception in one is logged and stops nothing else.
public abstract partial class Component
{
    private bool created;
    private bool isBeingDestroyed;
    private bool awaitsStart;

    /// <summary>Its places in the lists of OnFrame and OnLateFrame, and the frames in which they last ran.</summary>
    internal FrameHookSlot FrameSlot, LateFrameSlot;

    /// <summary>OnStart has run.</summary>
    internal bool Started { get; private set; }

    /// <summary>Its removal has begun.</summary>
    internal bool IsBeingDestroyed => isBeingDestroyed;

    /// <summary>Once, inside the call that adds or copies it, or at its object's first activation.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Once, after whoever made it had the chance to configure it, before its first frame.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFrame() { }

    /// <summary>After everything has moved and been animated.</summary>
    protected virtual void OnLateFrame() { }

    protected virtual void OnDestroy() { }

    /// <summary>The window was minimised or restored.</summary>
    protected virtual void OnPause(bool paused) { }

    /// <summary>The program is about to end.</summary>
    protected virtual void OnQuit() { }

    public void DestroyNow()
    {
        if (Destroyed || !BeginDestroy())
            return;
        Refresh();
        Object.HaltHosted(this);
        RunDestroy();
        Object.Drop(this);
        Destroyed = true;
    }

    internal void Create()
    {
        if (created || isBeingDestroyed || !Object.ActiveInTree)
            return;
        created = true;
        Call(Hooks.Create);
    }

    /// <summary>Runs OnEnable or OnDisable if the switches ask for it.</summary>
    internal void Refresh()
    {
        bool on = enabled && !isBeingDestroyed && created && Object.ActiveInTree;
        if (on == IsActive)
            return;
        IsActive = on;
        if (on)
            TurnOn();
        else
            TurnOff();
    }

    /// <summary>Its removal has begun. False if it had before.</summary>
    internal bool BeginDestroy()
    {
        if (isBeingDestroyed)
            return false;
        return isBeingDestroyed = true;
    }

    internal void RunDestroy()
    {
        if (created)
            Call(Hooks.Destroy);
        DisposeOwned();
    }

    internal void RunStart()
    {
        awaitsStart = false;
        if (!IsActive || Started || MarkedForDestroy || Object.IsMarkedInTree())
            return;
        Started = true;
        Call(Hooks.Start);
    }

    internal void Call(Hooks hook, bool flag = false)
    {
        if ((Class.Hooks & hook) == 0)
            return;
        try
        {
            switch (hook)
            {
                case Hooks.Create: OnCreate(); break;
                case Hooks.Enable: OnEnable(); break;
                case Hooks.Disable: OnDisable(); break;
                case Hooks.Start: OnStart(); break;
                case Hooks.Frame: OnFrame(); break;
                case Hooks.LateFrame: OnLateFrame(); break;
                case Hooks.Destroy: OnDestroy(); break;
                case Hooks.Pause: OnPause(flag); break;
                case Hooks.Quit: OnQuit(); break;
            }
        }
        catch (Exception error)
        {
            Log.Error($"{this}: On{hook} failed", error);
        }
    }

    private void TurnOn()
    {
        if (!Started && !awaitsStart)
        {
            awaitsStart = true;
            StartQueue.Add(this);
        }
        FrameHooks.Register(this);
        Call(Hooks.Enable);
    }

    private void TurnOff()
    {
        FrameHooks.Unregister(this);
        Call(Hooks.Disable);
    }
}
