/*
 * Fills one help item from its data: picture or inline icon, title and descriptions. Init does the
 * picture first through SetImage, which picks between a streamed picture, a local sprite and the
 * icon text. Streamed pictures arrive later, so a spinner covers the wait.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.UI.News;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An explanation with a picture or an icon.</summary>
public class HelpItemController : UIComponentBase
{
    public sealed record ItemConfig(string TitleLoc, List<string> DescriptionLocs, List<string> ImagePaths, List<string> ImageStreamPaths);

    private const string DEFAULT_PICTURE = Const.COMMON_ICONS_DIR + "Coliseum/icon_coliseum_default";

    [Stored] private SceneObject? _Spinner = null;
    [Stored] private SceneObject? _ImageContainer = null;
    [Stored] private UIImage? _Image = null;
    [Stored] private Label? _InlineIconText = null;
    [Stored] private Label? _TitleText = null;
    [Stored] private List<Label> _DescriptionTextList = [];

    public virtual void Init(GameHelpItem item)
    {
        SetImage(item);
        _TitleText.SafeSetActive(item.LocTitle != "");
        _TitleText.SafeSetText(LocalizeText(item.LocTitle));
        // The picture and title are done by now, so an item without descriptions can stop here.
        if (_DescriptionTextList.Count == 0 || item.LocDescriptions.Count == 0)
            return;
        // Joined descriptions all go into the first label, one per line. Otherwise they are paired
        // with the labels by position, and Zip stops at the shorter list: of three descriptions,
        // two labels show the first two.
        if (item.ConcatDescription)
            _DescriptionTextList[0].Text = string.Join('\n', item.LocDescriptions.Select(LocalizeText));
        else
            foreach (var (label, description) in _DescriptionTextList.Zip(item.LocDescriptions))
                label.Text = LocalizeText(description);
    }

    private void SetImage(GameHelpItem item)
    {
        // A picture wins over the inline icon, and the container is hidden only when the item has
        // neither.
        bool hasPicture = item.StreamImagePath != "" || item.ImagePath != "";
        _ImageContainer.SafeSetActive(hasPicture || item.InlineIcon != "");
        _InlineIconText.SafeSetActive(!hasPicture);
        _InlineIconText.SafeSetText(item.InlineIcon);
        _Image.SafeSetActive(hasPicture);
        if (item.StreamImagePath != "")
            SetImageFromUrl(item.StreamImagePath);
        else if (hasPicture)
            _Image?.Sprite = UIPrefabsManager.LoadSprite(Const.COMMON_ICONS_DIR + item.ImagePath) ?? UIPrefabsManager.LoadSprite(DEFAULT_PICTURE);
    }

    /// <param name="path">An address, or a path on the content server.</param>
    private void SetImageFromUrl(string path)
    {
        // The old sprite is removed so that it doesn't show behind the spinner.
        _Image?.Sprite = null;
        _Spinner.SafeSetActive(true);
        // Registered before the address is set, so that the callback is in place when loading
        // begins.
        _Image?.RegisterOnAsyncSpriteLoaded(() => _Spinner.SafeSetActive(false));
        _Image?.asyncSprite = NewsHelper.GetContentURL(path);
    }
}
