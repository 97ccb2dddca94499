using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Shows a unit's statuses on its body: each status type plays its effect once, whichever skill or talisman caused it and
/// however often it is stacked. It reads the agent's buffs, so the effect does not depend on its caster staying alive.
/// </summary>
public sealed class CombatStatusEffects : Component
{
    private readonly List<(string StatusId, FX? Effect, int Lease)> shown = [];
    private CombatActor? actor;

    public static string GetEffectId(string statusId) => "ec_status_" + statusId;

    public static void Preload()
    {
        foreach (var status in CurrentBattle.Gamedata.StatusEffectTypes.Items)
            FXManager.Instance.PreloadPooledFX(GetEffectId(status.ID));
    }

    protected override void OnFrame()
    {
        actor ??= Get<CombatActor>();
        if (actor is not { Alive: true, isVisible: true, MercReg: { Active: true } unit } || CurrentBattle.IsOver)
        {
            StopAll();
            return;
        }

        var buffs = unit.PropEffects.PropertyEffectBuffs;
        for (int i = shown.Count - 1; i >= 0; i--)
            if (!HasStatus(buffs, shown[i].StatusId))
                StopAt(i);
        foreach (var buff in buffs)
            if (IsTemporaryStatus(buff) && !IsShown(buff.Data.StatusEffectDataID))
                Show(buff.Data.StatusEffectDataID);
    }

    protected override void OnDisable() => StopAll();

    // Auras last the whole fight and would cover every unit; their icons tell of them.
    private static bool IsTemporaryStatus(SimPropertyEffectInstance buff) =>
        buff.Data is { StatusEffectDataID.Length: > 0, LifespanType: not Lifespan.FOREVER };

    private static bool HasStatus(List<SimPropertyEffectInstance> buffs, string statusId)
    {
        foreach (var buff in buffs)
            if (IsTemporaryStatus(buff) && buff.Data.StatusEffectDataID == statusId)
                return true;
        return false;
    }

    private bool IsShown(string statusId)
    {
        foreach (var status in shown)
            if (status.StatusId == statusId)
                return true;
        return false;
    }

    private void Show(string statusId)
    {
        var fx = FXManager.Instance.LoadFX(GetEffectId(statusId), Object);
        fx?.Play();
        shown.Add((statusId, fx, fx?.LeaseNumber ?? 0));
    }

    private void StopAt(int index)
    {
        var (_, fx, lease) = shown[index];
        shown.RemoveAt(index);
        if (fx is { Destroyed: false, loop: true } && fx.LeaseNumber == lease)
            FXManager.Existing?.Finish(fx);
    }

    private void StopAll()
    {
        while (shown.Count > 0)
            StopAt(shown.Count - 1);
    }
}
