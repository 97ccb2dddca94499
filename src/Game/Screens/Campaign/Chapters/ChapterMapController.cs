using System.Numerics;
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The picture behind a chapter's levels. Chapters with a map of their own ("Maps/" and the chapter's id) show each level as
/// a lantern, which leads to the level like its card.
/// </summary>
public sealed class ChapterMapController : UIComponentBase
{
    private const float MAP_RATIO = 16 / 9f;

    // How many lanterns burnt when a chapter was last seen: those won since then are lit before the player's eyes.
    private static readonly Dictionary<(string Chapter, string Difficulty), int> litLanterns = [];

    static ChapterMapController() => EngineHost.OnReset(litLanterns.Clear);

    [Stored] private Image _Picture = null!;
    [Stored] private SceneObject _MapContainer = null!;

    private string mapPath = "";
    private Vector2 filledView;

    public void Show(CampaignChapterData chapter, string difficulty, List<LevelCellController.Config> levels, Action<LevelCellController.Config> onPressed)
    {
        LoadMap(chapter);
        var lanterns = new List<LevelLantern>();
        _MapContainer.GetAllInChildren(lanterns);
        int wasLit = litLanterns.GetValueOrDefault((chapter.ID, difficulty), int.MaxValue);
        int lit = levels.Count(level => level.CampaignLevel is { HasBeenPlayed: true });
        litLanterns[(chapter.ID, difficulty)] = lit;

        foreach (var (index, lantern) in lanterns.Index())
            lantern.Show(levels.ElementAtOrDefault(index), onPressed, isNewlyLit: index >= wasLit && index < lit);
        if (lanterns.Count > 0 && lit > wasLit)
            UISounds.Play("ui_reward", usePool: true);
    }

    protected override void OnLateFrame()
    {
        if (filledView == Rect.Size)
            return;
        filledView = Rect.Size;
        // As wide as the window, so that every lantern is in view. A flat window shows the middle.
        float height = filledView.X / MAP_RATIO;
        _MapContainer.Rect!.SizeDelta = new(0, height);
        _MapContainer.Rect.Position = new(0, Math.Max(0, (height - filledView.Y) / 2));
    }

    private void LoadMap(CampaignChapterData chapter)
    {
        string path = Const.CAMPAIGN_DIR + "Maps/" + chapter.ID;
        if (path == mapPath)
            return;
        mapPath = path;
        foreach (var old in _MapContainer.Children)
            old.Destroy();
        bool hasMap = UIPrefabsManager.UIPrefabExists(path);
        _Picture.Object.Active = !hasMap;
        if (hasMap)
            UIPrefabsManager.Load(path)?.SetParent(_MapContainer);
        else
            _Picture.Sprite = UIPrefabsManager.LoadSprite(Const.CAMPAIGN_ICONS_DIR + chapter.Icon);
    }
}
