namespace Engine;

// The lifecycle hooks. An exception in a hook is logged and doesn't affect other components.
public abstract partial class Component
{
    private bool created;
    private bool isBeingDestroyed;
    private bool awaitsStart;

    /// <summary>Its slots in the OnFrame and OnLateFrame lists.</summary>
    internal FrameHookSlot FrameSlot, LateFrameSlot;

    /// <summary>OnStart has run.</summary>
    internal bool Started { get; private set; }

    internal bool IsBeingDestroyed => isBeingDestroyed;

    /// <summary>Called once, when the component is added or copied, or when its object is first activated.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Called once before the first frame, after the creator has had a chance to configure the component.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFrame() { }

    /// <summary>Called every frame, after all updates and animations.</summary>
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

    /// <summary>Calls OnEnable or OnDisable if the effective state has changed.</summary>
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

    /// <summary>Begins destruction. Returns false if it had already begun.</summary>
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
