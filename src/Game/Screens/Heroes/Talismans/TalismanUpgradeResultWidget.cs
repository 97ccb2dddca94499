/*
 * Shows the outcome of one upgrade try. Init sets the level texts and picks the labels, then
 * PlayAnimation plays a clip and reports its end; the owner turns the widget on and off around
 * that.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Says whether an upgrade worked.</summary>
public sealed class TalismanUpgradeResultWidget : Component
{
    public sealed class Config
    {
        public bool DidSucceed;
        public string PreviousText = "";
        public string CurrentText = "";
    }

    public const string ANIM_UPGRADE_RESULT_APPEAR = "HUDTextCalloutTalisman";

    [Stored] private ClipPlayer? _Anim = null;
    [Stored] private SceneObject? _SuccessLabel = null;
    [Stored] private SceneObject? _FailureLabel = null;
    [Stored] private SceneObject? _ComparisonWidget = null;
    [Stored] private Label? _PreviousText = null;
    [Stored] private Label? _CurrentText = null;

    public void Init(Config config)
    {
        // Both levels are written after a failure as well, but the comparison that goes with a
        // success is hidden then.
        _PreviousText.SafeSetText(Texts.Localize("ID_TALISMAN_LEVEL_PREFIX", config.PreviousText));
        _CurrentText.SafeSetText(Texts.Localize("ID_TALISMAN_LEVEL_PREFIX", config.CurrentText));
        _SuccessLabel.SafeSetActive(config.DidSucceed);
        _ComparisonWidget.SafeSetActive(config.DidSucceed);
        _FailureLabel.SafeSetActive(!config.DidSucceed);
    }

    /// <param name="onComplete">Also called if nothing can play.</param>
    public void PlayAnimation(string clip, Action? onComplete)
    {
        // The upgrade run waits for this callback. Without the direct call, a widget that has no
        // ClipPlayer would leave the run waiting for ever.
        if (_Anim != null)
            _Anim.Play(clip, _ => onComplete?.Invoke());
        else
            onComplete?.Invoke();
    }
}
