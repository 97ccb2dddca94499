/*
 * Fills a list cell with a chapter's name, icon and lock, and passes clicks on to the callback
 * given to Init.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A chapter in a list.</summary>
public sealed class ChapterCellController : UIComponentBase
{
    public sealed class Config
    {
        public required CampaignChapterData ChapterModel;
        public bool Unlocked;
        public string IconPath = "";
    }

    [Stored] private SceneObject? _LockedOverlay = null;
    [Stored] private Image? _Icon = null;
    [Stored] private Label? _NameText = null;

    private Config? _config;
    private Action<CampaignChapterData>? _onSelected;

    /// <summary>
    /// Replaces chapter and callback together, so a cell that is filled again reports the chapter
    /// it now shows.
    /// </summary>
    public void Init(Config config, Action<CampaignChapterData>? onSelected)
    {
        (_config, _onSelected) = (config, onSelected);
        _LockedOverlay.SafeSetActive(!config.Unlocked);
        _Icon?.Sprite = UIPrefabsManager.LoadSprite(config.IconPath);
        _NameText.SafeSetText(LocalizeText(config.ChapterModel.GetLocalizedName()));
    }

    [Handler]
    public void OnClickCell()
    {
        // A locked chapter, or a cell that was never filled, ignores the click.
        if (_config is { Unlocked: true })
            _onSelected?.Invoke(_config.ChapterModel);
    }
}
