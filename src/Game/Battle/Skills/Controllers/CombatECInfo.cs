using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>One effect that a <see cref="CombatEC"/> has started.</summary>
public sealed class CombatECInfo
{
    public CombatECInfo(string fxKey, FX fx, int index, SceneObject? proxyObject = null)
    {
        FxKey = fxKey;
        Fx = fx;
        Index = index;
        ProxyObject = proxyObject;
        fx.OwnedProxy = proxyObject;
    }

    /// <summary>The key under which the effect manager lists the effect.</summary>
    public string FxKey { get; }

    public FX Fx { get; }
    public int Index { get; }

    /// <summary>Carries the effect at a place where no character stands, and is destroyed when it ends.</summary>
    public SceneObject? ProxyObject { get; }

    /// <summary>False once the effect has ended or was purged; a pooled one may be playing for somebody else by then.</summary>
    private bool IsOwned => !Fx.Destroyed && FXManager.Existing?.activeFX.GetValueOrDefault(FxKey) == Fx;

    /// <returns>Whether the effect is still running.</returns>
    public bool Step(float dt, bool mayStep)
    {
        // The effect manager steps the effects that start after the match.
        if (IsOwned && mayStep && !Fx.useStandardUpdate)
            Fx.UpdateState(dt);
        return IsOwned;
    }

    /// <summary>Frees the key and lets the effect manager step the effect to its end, where it returns to the pool.</summary>
    public void End(bool skipToEnd)
    {
        if (!IsOwned)
            return;
        if (skipToEnd)
            Fx.CurrentTime = Fx.fxLength;
        FXManager.Existing?.Finish(Fx, ProxyObject);
    }
}
