/*
 * Edits a copy of a banner's design and leaves the config it was given unchanged, so that both can
 * be read and compared. Choices from the previewers, the selection window and the colour picker
 * are written into the copy and then pass through ApplyChange, which redraws, plays the swing and
 * tells the listener. Colours are chosen as an index into the palette of their area, and
 * _currentColoringArea says whose index the picker changes. Init has to run first, because the
 * palettes and indices are empty until then.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a clan design its banner: a shape, an icon and their colours.</summary>
public sealed class GuildBannerEditController : UIComponentBase, IButtonBaseToggleGroupDelegate
{
    /// <summary>The parts of a banner that have colours. The values are the indices of the buttons.</summary>
    public enum ColorArea
    {
        Shape = 0,
        Detail = 1,
        Icon = 2,
    }

    /// <summary>
    /// Enum.GetValues sorts by value, so the values 0, 1 and 2 are also the positions here. The
    /// arrays converted from this one can therefore be indexed with (int)area; a gap in the enum's
    /// values would break that.
    /// </summary>
    private static readonly ColorArea[] areas = Enum.GetValues<ColorArea>();

    /// <summary>Each shows the banner.</summary>
    [Stored] private List<Transform> _BannerContainers = [];
    [Stored] private ClipPlayer _BannerSwing = null!;
    [Stored] private PresetColorPicker _PresetColorPicker = null!;
    [Stored] private ButtonBaseToggleGroup _ColorAreaToggle = null!;

    /// <summary>On the buttons of the areas.</summary>
    [Stored] private List<Image> _AreaColors = [];
    [Stored] private GuildIconPreviewer _ShapePreviewer = null!;
    [Stored] private GuildIconPreviewer _IconPreviewer = null!;

    /// <summary>Null while a banner is loading.</summary>
    private readonly Dictionary<Transform, GuildBannerController?> _banners = [];
    private GuildBannerController.Config _originalBannerConfig = new();
    private GuildBannerController.Config _currentBannerConfig = new();
    private ColorArea _currentColoringArea;
    /// <summary>
    /// Holds the palettes by area. _colorIndexByArea runs parallel to it and has the chosen
    /// position in each palette.
    /// </summary>
    private List<Color>[] _colorOptionsByArea = [];
    private int[] _colorIndexByArea = [];
    private Action? _onChange;

    /// <summary>Flags keep their own colours.</summary>
    private bool CanTintIcon => _currentBannerConfig.IconImage?.Contains("flag") != true;

    /// <param name="onChange">Called after each change.</param>
    public void Init(GuildBannerController.Config config, Action? onChange)
    {
        _originalBannerConfig = config;
        // The copy takes all edits. Without it they would also change the original.
        _currentBannerConfig = config with { };
        _onChange = onChange;
        _colorOptionsByArea = Array.ConvertAll(areas, GetPalette);
        // IndexOf gives -1 for a colour outside the palette, and Max turns that into 0, so the
        // picker starts at the first colour. The banner keeps its own colour until one is picked.
        _colorIndexByArea = Array.ConvertAll(areas, area => Math.Max(0, _colorOptionsByArea[(int)area].IndexOf(GetColor(area))));
        // Comes after the palettes and indices, because a selection reported by the toggle leads
        // to OnClickColorArea, which reads both.
        _ColorAreaToggle.Init(this, (int)ColorArea.Shape);
        _ShapePreviewer.SetIconChangeListener(OnChangeShapeImage);
        _IconPreviewer.SetIconChangeListener(OnChangeIconImage);
        // Draws without ApplyChange, so filling the editor neither plays the swing nor calls
        // onChange.
        SetBannerConfig();
    }

    public GuildBannerController.Config GetOriginalBannerConfig() => _originalBannerConfig;

    public GuildBannerController.Config GetCurrentBannerConfig() => _currentBannerConfig;

    [Handler]
    public void OnClickChangeShapeImage() => OpenSelection(GuildBannerIconSelectionController.Type.Shape, _currentBannerConfig.BackgroundImage, OnChangeShapeImage);

    [Handler]
    public void OnClickChangeIconImage() => OpenSelection(GuildBannerIconSelectionController.Type.Icon, _currentBannerConfig.IconImage, OnChangeIconImage);

    public void OnChangeShapeImage(string shapeId)
    {
        // One id names both the shape and its detail, so the two fields have to change together.
        _currentBannerConfig.ForegroundImage = _currentBannerConfig.BackgroundImage = shapeId;
        ApplyChange();
    }

    public void OnChangeIconImage(string iconId)
    {
        _currentBannerConfig.IconImage = iconId;
        // CanTintIcon looks at the icon just stored, so the assignment must come first. For a flag
        // the toggle moves to the shape, since ApplyChange goes on to disable the icon's button.
        if (!CanTintIcon)
        {
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_GUILD_CANT_TINT_FLAG_ICON"));
            _ColorAreaToggle.ClickButton((int)ColorArea.Shape);
        }
        ApplyChange();
    }

    public void OnClickColorArea(ColorArea area)
    {
        _currentColoringArea = area;
        _PresetColorPicker.Init(_colorOptionsByArea[(int)area], _colorIndexByArea[(int)area], OnColorChange);
    }

    /// <summary>Also gives the other areas colours from their palettes.</summary>
    public void OnColorChange(int index)
    {
        // All three colours are then read from the indices. If the detail's colour wasn't in its
        // palette, its index is 0, so picking a colour for the shape also gives the detail the
        // first colour of its palette.
        _colorIndexByArea[(int)_currentColoringArea] = index;
        _currentBannerConfig.PrimaryColor = GetChosenColor(ColorArea.Shape);
        _currentBannerConfig.SecondayColor = GetChosenColor(ColorArea.Detail);
        _currentBannerConfig.IconColor = GetChosenColor(ColorArea.Icon);
        ApplyChange();
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => OnClickColorArea((ColorArea)index);

    /// <summary>
    /// A palette is never empty: white replaces a missing or empty one, so index 0 is valid in
    /// GetChosenColor.
    /// </summary>
    private static List<Color> GetPalette(ColorArea area) =>
        ColorUtil.HexListToEngineColors(UIColorsHelper.GetBannerColorsForArea(area)) is { Count: > 0 } palette ? palette : [Color.White];

    private static void OpenSelection(GuildBannerIconSelectionController.Type type, string? current, Action<string> onSelected) =>
        WindowsManager.Open<GuildBannerIconSelectionController>(Const.GUILDS_SELECT_BADGE_POPUP_PREFAB, UILayer.POPUP)?.Init(type, current ?? "", onSelected);

    private Color GetChosenColor(ColorArea area) => _colorOptionsByArea[(int)area][_colorIndexByArea[(int)area]];

    /// <summary>
    /// Reads the colour in the design, which may be outside the palette, whereas GetChosenColor
    /// reads the palette by index.
    /// </summary>
    private Color GetColor(ColorArea area) => area switch
    {
        ColorArea.Shape => _currentBannerConfig.PrimaryColor,
        ColorArea.Detail => _currentBannerConfig.SecondayColor,
        _ => _currentBannerConfig.IconColor,
    };

    /// <summary>
    /// The listener is told last, when SetBannerConfig has already settled the icon's colour.
    /// </summary>
    private void ApplyChange()
    {
        SetBannerConfig();
        _BannerSwing.Play("banner.swing");
        SendOnChange();
    }

    private void SendOnChange() => _onChange?.Invoke();

    private void SetBannerConfig()
    {
        // OnColorChange writes a palette colour to the icon even if it is a flag; this puts white
        // back before anything is drawn. The icon's index stays, so a later icon that can be
        // tinted gets that colour at the next pick.
        if (!CanTintIcon)
            _currentBannerConfig.IconColor = Color.White;
        _BannerContainers.ForEach(ShowBanner);
        _ShapePreviewer.Show(_currentBannerConfig.BackgroundImage ?? "");
        _IconPreviewer.Show(_currentBannerConfig.IconImage ?? "");
        // Zip ends with the shorter list, so an area without an image is passed over.
        foreach (var (area, image) in areas.Zip(_AreaColors))
            image.Color = GetColor(area);
        if (CanTintIcon)
            EnableIconTinting();
        else
            DisableIconTinting();
    }

    private void ShowBanner(Transform container)
    {
        // A container is in one of three states: no entry starts a load, a null entry means that
        // one is running and nothing is done, and a loaded banner is filled again.
        if (!_banners.TryGetValue(container, out var banner))
        {
            // Entered before the load starts, so that a change made meanwhile doesn't load a
            // second banner into the same container.
            _banners[container] = null;
            GuildBannerController.LoadGuildBannerAsync(container, _currentBannerConfig, loaded =>
            {
                // The design may have changed meanwhile.
                _banners[container] = loaded;
                loaded.Live()?.Init(_currentBannerConfig);
            });
        }
        else
        {
            banner?.Init(_currentBannerConfig);
        }
    }

    private void EnableIconTinting() => _ColorAreaToggle.ResetStates();

    private void DisableIconTinting() => _ColorAreaToggle.SetButtonState((int)ColorArea.Icon, ButtonState.DISABLED);
}
