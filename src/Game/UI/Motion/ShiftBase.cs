using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The base class of simple tweens, which run once or loop.</summary>
public abstract class ShiftBase : Component
{
    public bool PlayOnStart;

    /// <summary>In seconds.</summary>
    public float Lifetime = 1;
    public bool DestroyAtLifetimeEnd;

    /// <summary>Values are in canvas units. This needs a <see cref="ShiftRoot"/>.</summary>
    public bool ConvertToScreenSpace;
    public bool Loop;

    /// <summary>Goes back the same way: once, or each time with <see cref="Loop"/>.</summary>
    public bool PingPong;

    private bool initialised;
    private int playCount;

    public bool Active { get; private set; }

    public Vector3 InitialPosition { get; protected set; }

    public float ScreenScale { get; private set; } = 1;

    public float LifeTimer { get; private set; }

    public double StartTime { get; private set; }

    /// <summary>1 going forwards, -1 going back.</summary>
    public int Norm { get; private set; } = 1;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public virtual void Init()
    {
        initialised = true;
        Norm = 1;
        InitialPosition = Transform.WorldPosition;
        ScreenScale = ConvertToScreenSpace ? ShiftRoot.RootScale : 1;
        if (PlayOnStart)
            Activate();
    }

    public virtual void Activate()
    {
        if (!initialised)
            Init();
        LifeTimer = 0;
        playCount++;
        StartTime = Clock.Now;
        Active = true;
    }

    public virtual void Deactivate()
    {
        Active = false;
        bool returns = PingPong && (Loop || playCount == 1);
        if (returns)
            Norm = -Norm;
        if (returns || Loop)
            Activate();
        else if (DestroyAtLifetimeEnd)
            Object.Destroy();
    }

    protected virtual void UpdateAction()
    {
        LifeTimer += Clock.Delta;
        Progress = Math.Clamp((Norm == 1 ? LifeTimer : Lifetime - LifeTimer) / Lifetime, 0, 1);
        if (LifeTimer > Lifetime)
            Deactivate();
    }

    protected override void OnStart() => Init();

    protected override void OnFrame()
    {
        if (Active)
            UpdateAction();
    }
}
