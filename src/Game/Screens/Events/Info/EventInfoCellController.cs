/*
 * Fills a scroll cell about an event with a localized title, a body text and a sprite from the
 * bundles, with a general tournament text and icon as fallbacks.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Quann.UI;

/// <summary>A paragraph about an event, with a picture.</summary>
public sealed class EventInfoCellController : ScrollViewCell
{
    public sealed class Config
    {
        public string TitleLocID = "";
        public string EventLocID = "";
        public string ImgPath = "";
    }

    private const string ICONS_DIR = "Quann/CommonIcons/";
    private const string DEFAULT_ICON = ICONS_DIR + "Tournaments/pf_icon_tournament_info_01";

    [Stored] private Label? _Title = null;
    [Stored] private Label? _Text = null;
    [Stored] private Image? _Image = null;

    public void Init(Config config)
    {
        _Title?.Text = LocalizeText(config.TitleLocID);
        _Text?.Text = LocalizeText(config.EventLocID.Length > 0 ? config.EventLocID : "ID_FEATURE_DESC_TOURNAMENTS");
        // ImgPath is relative to ICONS_DIR, whereas DEFAULT_ICON already contains that folder and
        // is passed as it is.
        _Image?.Sprite = UIPrefabsManager.LoadSpriteOrDefault(ICONS_DIR + config.ImgPath, DEFAULT_ICON);
    }
}
