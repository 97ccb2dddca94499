using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Celebrates a talent's new level.</summary>
public sealed class TalentUpgradeAnimationWindowController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>A text id.</summary>
        public string TalentName = "";
        public int Level;

        /// <summary>Among the icons of the siege talents.</summary>
        public string ImagePath = "";
    }

    [Stored] private Label? _TalentText = null;
    [Stored] private Image? _Image = null;
    [Stored] private GenericWaitAnimationController animationController = null!;

    private Config _config = new();

    /// <param name="onComplete">Called once, when the animations are over.</param>
    public void Init(Config config, Action? onComplete)
    {
        _config = config;
        SetTalentText();
        SetImage();
        animationController.PlayAnimationSequence(onComplete);
    }

    private void SetTalentText() => _TalentText.SafeSetText(LocalizeText("ID_TALENT_UPGRADED_POPUP_TEXT", LocalizeText(_config.TalentName), _config.Level));

    private void SetImage() => _Image.Live()?.Sprite = UIPrefabsManager.LoadSprite(Const.SIEGE_TALENTS_ICONS_DIR + _config.ImagePath);
}
