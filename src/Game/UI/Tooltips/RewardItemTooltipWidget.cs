/*
 * Fills a reward tooltip's labels from a config and tells the tooltip frame how to fit and place
 * it. The static openers pass a template and config to the tooltip provider; once the template has
 * loaded, the frame calls InitTooltipObject. Its callback makes the frame read the offset and
 * size, place itself and lastly call PositionTooltipAfterLoad, which uses the config kept from the
 * first call.
 */
using System.Globalization;
using System.Numerics;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tooltip that describes a reward.</summary>
public sealed class RewardItemTooltipWidget : UIComponentBase, ITooltipObject
{
    public sealed class Config
    {
        public string HeaderText = "";
        public string BodyText = "";
        public string ManaText = "";
        public bool Locked;
        public bool ZeroOutAfterLoad;
        public int UnlockLevel;
    }

    private const string LEVEL_FORMAT = Const.INLINE_ICON_STARRATING + "{0} ";

    [Stored] private Label? _HeaderText = null;
    [Stored] private Label? _BodyText = null;
    [Stored] private Label? _ManaText = null;
    [Stored] private Label? _UnlockLevelText = null;
    [Stored] private Vector2 _Offset = default;

    private Config? config;

    /// <summary>Opens the tooltip with a title and a description.</summary>
    /// <param name="target">The point in the world beside which it opens.</param>
    public static void Open(Vector3 target, string header, string body) => ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
        new() { ObjPrefab = Const.REWARD_ITEM_TOOLTIP_PREFAB, ObjConfig = new Config { HeaderText = header, BodyText = body } }, target);

    /// <summary>The same at the middle of a card's lower edge.</summary>
    public static void OpenBelow(UIRect card, string header, string body) =>
        Open(card.PointToWorld(new(card.Area.Center.X, card.Area.Min.Y, 0)), header, body);

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        // Null or another type gives null: the labels then keep their present texts, but loading
        // still completes.
        this.config = config as Config;
        if (this.config is { } reward)
        {
            _HeaderText.SafeSetText(reward.HeaderText);
            _BodyText.SafeSetText(reward.BodyText);
            _ManaText.SafeSetText(reward.ManaText == "" ? "" : $"{Const.INLINE_ICON_MANA} {reward.ManaText}");
            // Most rewards ask for no level.
            string level = reward.UnlockLevel > 0 ? string.Format(CultureInfo.InvariantCulture, LEVEL_FORMAT, reward.UnlockLevel) : "";
            // Locked at level 5 gives the lock, the star icon and "5 "; unlocked at level 0 clears
            // the label.
            _UnlockLevelText.SafeSetText(reward.Locked ? Const.INLINE_ICON_LOCK + level : level);
        }
        // Either path must pass on loadCompleted, since the frame waits off screen until it runs.
        if (Get<CopyRectComponent>() is { } size)
            size.CopyRect(loadCompleted);
        else
            loadCompleted();
    }

    public Vector2 GetOffsetVector() => _Offset;

    public UIRect GetTooltipRectTransform() => Object.Rect!;

    public void PositionTooltipAfterLoad()
    {
        // Moves the content within the frame's container; the frame stays where it was placed.
        if (config?.ZeroOutAfterLoad == true)
            Transform.LocalPosition = Vector3.Zero;
    }
}
