/*
 * Applies executor data to the HUD's visibility, the automatic movement and the permission for
 * input. Resolve works out each new value from the current one, the requested modification and the
 * value remembered from the run before. A missing HUD skips only the visibility, and a missing
 * battle skips the other two.
 */
using Brask.Pellam.ExecutorSystem;
using static Brask.Pellam.ExecutorSystem.ExecutorUtils;

namespace Brask.Gameplay.Combat;

public sealed class HUDExecutor : IExecutable
{
    // The values before the last change, shared by all HUD data of the battle.
    private bool prevHudVisibility, prevAutoMove, prevAllowInput;

    public bool CanRunData(ExecutableData data) => data is HUDExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        if (executableData is not HUDExecutorData data)
        {
            LogError("ExecutorData is not a HUDExecutorData type!", dataInstance, executableData);
            return;
        }

        if (CombatHudManager.Instance is { } hud)
            hud.SetHudVisibility(Resolve(hud.HudVisible, data.hudVisibility, ref prevHudVisibility), toggleIndicators: true, keepInteractive: false);
        if (CombatGameManager.Instance is not { } battle)
            return;
        battle.ToggleAutoMove(Resolve(battle.IsAutoMove, data.autoMove, ref prevAutoMove));
        battle.AllowInput = Resolve(battle.AllowInput, data.allowInput, ref prevAllowInput);

        bool Resolve(bool current, ActivationModification modification, ref bool previous)
        {
            // The old previous value has to be used before the next line replaces it with the
            // current one, which happens even when the setting stays the same.
            bool resolved = ResolveActivationModification(current, modification, dataInstance, previous);
            previous = current;
            return resolved;
        }
    }
}
