/*
 * Shows the ids of one kind, shape or icon, as a scrolling list of cells, with the current choice
 * in a cell of its own. Init keeps the kind and the callback, reads the ids from the UI bundle and
 * has the list redrawn. A tap on a cell arrives in SelectIcon, which hands the id to the callback
 * and closes the window.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose the shape or the icon of a clan's banner.</summary>
public sealed class GuildBannerIconSelectionController : SarvikWindowController, IScrollViewDelegate
{
    public enum Type
    {
        Shape = 0,
        Icon = 1,
    }

    [Stored] private Label _Title = null!;
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private Transform _SelectedBannerContainer = null!;

    private Type _type;
    private List<string> _iconsAvailable = [];
    private Action<string>? _onBadgeSelected;

    [SampleScreen(Player = "Veteran")]
    public static void BannerShapes() => WindowsManager.Open<GuildBannerIconSelectionController>(Const.GUILDS_SELECT_BADGE_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(Type.Shape, "guild_bg_flag_1", null);

    [SampleScreen(Player = "Veteran")]
    public static void BannerIcons() => WindowsManager.Open<GuildBannerIconSelectionController>(Const.GUILDS_SELECT_BADGE_POPUP_PREFAB, UILayer.POPUP)
        ?.Init(Type.Icon, "guild_icon_lamp", null);

    /// <returns>The ids of all shapes or icons of the UI bundle. Shapes are told apart by their details.</returns>
    public static List<string> GetIconsAvailable(Type type)
    {
        string folder = type == Type.Icon ? "/Icon/" : "/Detail/";
        // Without an asset manager or names the list is empty. A name ending in
        // "/Icon/guild_icon_lamp.png" would give "guild_icon_lamp"; ids that don't begin with
        // "guild_" are dropped.
        return [.. (AssetManager.Instance?.GetAssetNamesFromBundle(Const.UI_BUNDLE.TrimEnd('/'), folder) ?? [])
            .Select(name => Path.GetFileNameWithoutExtension(name))
            .Where(id => id.StartsWith("guild_", StringComparison.Ordinal))];
    }

    public void Init(Type type, string currentId, Action<string>? onBadgeSelected)
    {
        _type = type;
        _onBadgeSelected = onBadgeSelected;
        _iconsAvailable = GetIconsAvailable(type);
        // Gets no click callback, so this cell can't be chosen. It needs no update either, as a
        // choice closes the window.
        UIPrefabsManager.LoadInto<GuildBannerIconSelectionCell>(_SelectedBannerContainer, Const.GUILDS_BADGE_CELL_PREFAB)
            ?.Init(new() { IconType = type, IconId = currentId });
        // The enum's name is part of the text key: Icon gives ID_HEADER_SELECT_BANNER_ICON. The
        // invariant culture matters, as Turkish rules would turn the i into a dotted capital.
        _Title.Text = LocalizeText($"ID_HEADER_SELECT_BANNER_{type.ToString().ToUpperInvariant()}");
        _ScrollView.SetDirty();
    }

    public void SelectIcon(string iconId)
    {
        // Drops taps that come while the window is closing, so that they don't report another
        // choice.
        if (IsClosing)
            return;
        _onBadgeSelected?.Invoke(iconId);
        Close();
    }

    public int CellCount() => _iconsAvailable.Count;

    public string GetCellPath(int index) => Const.GUILDS_BADGE_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) =>
        cell.Get<GuildBannerIconSelectionCell>()?.Init(new() { IconType = _type, IconId = _iconsAvailable[index], onClickBadge = SelectIcon });

    protected override void OnCreate()
    {
        base.OnCreate();
        _ScrollView.Delegate = this;
    }
}
