/*
 * Draws one tab and reports its clicks. Init stores the config first, because the steps after it
 * read it, then sets the label, the badge and the unselected look. A click only passes the tab's
 * id to ClickCallback. The highlight changes when PlayAnimation is called, as
 * TopBarTabWidgetController does for the tabs of its strip.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One tab, in the top bar's strip or in a screen's own.</summary>
public sealed class TopBarTabButton : UIComponentBase
{
    public sealed class Config
    {
        public TopBarTabWidgetController? Parent;
        public string ButtonName = "";
        public string ButtonLabel = "";
        public Action<int>? ClickCallback;
        public int TabPips;
        public int TabId;

        /// <summary>Set for a tab without a parent strip.</summary>
        public bool DoNotCheckParentActive;
    }

    public const string ANIM_TAB_ACTIVE = "BtnTabBaseActive";
    public const string ANIM_TAB_INACTIVE = "BtnTabBaseInactive";

    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private Label? _Label = null;
    [Stored] private SceneObject? _Pip = null;
    [Stored] private Label? _PipLabel = null;

    private Config config = new();

    public void Init(Config config)
    {
        this.config = config;
        SetButtonLabelText(config.ButtonLabel);
        SetButtonPip(config.TabPips);
        PlayAnimation(ANIM_TAB_INACTIVE);
    }

    public string GetTabName() => config.ButtonName;

    public void SetButtonLabelText(string text) => _Label.SafeSetText(text);

    /// <summary>
    /// A count of 3 shows the badge with "3". Zero or less hides it, though the text is still
    /// written.
    /// </summary>
    public void SetButtonPip(int count)
    {
        ShowPipObject(count > 0);
        SetPipLabelText($"{count}");
    }

    public void SetPipLabelText(string text) => _PipLabel.SafeSetText(text);

    public void ShowPipObject(bool isShown) => _Pip.SafeSetActive(isShown);

    /// <summary>Shows the tab as selected or not. Does nothing while its strip is hidden.</summary>
    public void PlayAnimation(string clip, Action? onComplete = null)
    {
        // A missing parent counts as hidden, so a tab without one needs DoNotCheckParentActive. On
        // this early return the button state stays as it was and onComplete is not passed on.
        if (!config.DoNotCheckParentActive && config.Parent.Live()?.Object.Active != true)
            return;
        Get<ButtonBaseController>()?.SetState(clip == ANIM_TAB_ACTIVE ? ButtonState.SELECTED : ButtonState.ACTIVE);
        Run(_Animation.PlayWithCallback(clip, onComplete));
    }

    [Handler]
    public void OnClick() => config.ClickCallback?.Invoke(config.TabId);
}
