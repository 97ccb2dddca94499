using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// What is loaded before a battle, to avoid a hitch in the fight. What the content lacks is skipped: so far it has
/// none of the effects.
/// </summary>
internal static class BattlePreloads
{
    private const string CalloutFolder = "ui_bundle/sarvik/1.0_battle/callouts/";

    private static readonly string[] callouts =
    [
        "damageenemycritcalloutlarge", "damageenemycritcalloutsmall", "damageenemycritcalloutnormal", "damageenemycalloutlarge",
        "damageenemycalloutnormal", "damageplayercalloutlarge", "damageplayercalloutnormal", "damageplayercalloutsmall",
        "damageenemycalloutsmall", "softcurrencycallout", "damagestatus",
    ];

    private static readonly string[] effects =
    [
        "ec_hit_shake_large_short_default", "ec_hit_shake_small_short_default", "ec_death_default", "ec_death_remove_default",
        "ec_spawn_blue_default", "ec_spawn_small_default", "ec_spawn_large_default", "ec_target_ZeroZeroZero",
    ];

    private static readonly string[] soundsAndWidgets =
    [
        "audiocharacter_bundle/audioevent_generic_spawnin", "audiocharacter_bundle/audioevent_generic_deathproof",
        "audio_bundle/events/ui/audioevent_ui_stinger_miniboss", "ui_bundle/Sarvik/6.0_Combat/MissionObjectiveWidget",
    ];

    private static readonly string[] tutorialViews =
    [
        "ui_core_bundle/Quann/Loading/ServerLoadingView", "ui_core_bundle/Quann/Loading/FteBlocker", "ui_bundle/Sarvik/FTE/FteDimmerMask",
        "ui_bundle/Sarvik/FTE/FteHighlight_Round", "ui_bundle/Sarvik/FTE/FteDialogTooltip", "ui_bundle/Sarvik/FTE/FTEHUDDragFingerDiagonal",
        "ui_bundle/Sarvik/0.0_Global/TooltipItem",
    ];

    /// <summary>A missing entry is skipped; whoever needs it reports it.</summary>
    public static void Load()
    {
        foreach (string id in callouts.Select(name => CalloutFolder + name).Concat(soundsAndWidgets).Concat(FtueManager.InTutorial ? tutorialViews : []))
            TryLoad(id);
        foreach (string id in effects.Where(FXManager.Instance.DoesFXExist))
            FXManager.Instance.PreloadFX(id);
    }

    /// <summary>Loads a template that need not exist, and keeps it until the room is left.</summary>
    public static SceneObject? TryLoad(string id) =>
        AssetManager.Instance?.LoadOptionalTemplate(id + AssetId.TemplateExtension, AssetManager.AssetStorage.TEMPORARY);
}
