/*
 * Fills one reused cell of a side bar from a SideBarData entry: the link to a feature, the badge,
 * the picture, and the caption with its countdown. Init runs these steps in turn; SetBadge hands
 * the pip over to a notification listener, and SetCaption decides from the entry's type and the
 * clock whether the timer runs. Because a cell can be filled again for another entry, the old
 * listener is removed and the timer is switched on or off anew.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI.News;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An entry of a side bar: a feature's icon with its badge, its name and, if it ends, a countdown.</summary>
public sealed class SideBarIcon : UIComponentBase
{
    public sealed class Config
    {
        public required SideBarData Data;
    }

    private const string ICONS_DIR = Const.COMMON_ICONS_DIR + "SideBarIcons/";

    [Stored] private TimerWidgetController _Timer = null!;
    [Stored] private SceneObject _Pip = null!;
    [Stored] private SceneObject? _Spinner = null;
    [Stored] private GoToFeatureComponent? _NavigationComponent = null;
    [Stored] private UIImage? _Image = null;
    [Stored] private Label _IconName = null!;

    public void FromSideBarIcon(Config? config) => Init(config);

    public void Init(Config? config)
    {
        if (config?.Data is not { } entry)
            return;

        // Enum.Parse throws on an unknown name, so the name is checked first.
        if (Enum.GetNames<SarvikFeatureNavigation.Feature>().Contains(entry.Feature))
            _NavigationComponent?.SetFeature(Enum.Parse<SarvikFeatureNavigation.Feature>(entry.Feature), entry.FeatureConfig);
        SetBadge(entry.NotificationType);
        SetImage(entry);
        SetCaption(entry);
        Object.Name = entry.Name;
    }

    private void SetBadge(List<string> typeNames)
    {
        // The list reuses its cells.
        Get<NotificationsListenerController>()?.DestroyNow();
        _Pip.Active = false;
        if (typeNames.Count == 0)
            return;

        // Intersect drops unknown and repeated names, so Parse gets only valid ones.
        NotificationType[] types = [.. typeNames.Intersect(Enum.GetNames<NotificationType>()).Select(Enum.Parse<NotificationType>)];
        NotificationsListenerController listener;
        // Both counts matter: one valid name gets the plain listener, while several names, or a
        // single unknown one, go to the controller for multiple types, whose list may then be
        // shorter or empty.
        if (typeNames.Count == 1 && types is [var type])
        {
            listener = Object.Add<NotificationsListenerController>();
            listener.NotificationType = type;
        }
        else
        {
            var multiple = Object.Add<NotificationsMultipleTypesController>();
            multiple.NotificationTypeList = types;
            listener = multiple;
        }

        listener.NotificationObjects = [_Pip];
        listener.NotificationCount = _Pip.GetInChildren<Label>(inactive: true);
        listener.ForceNotificationUpdate();
    }

    private void SetImage(SideBarData entry)
    {
        if (entry.StreamingIconPath.Length > 0)
            NewsHelper.LoadImage(_Image, entry.StreamingIconPath, _Spinner);
        else
            _Image?.Sprite = UIPrefabsManager.LoadSprite(ICONS_DIR + entry.Icon);
    }

    private void SetCaption(SideBarData entry)
    {
        bool isFixed = entry.FeatureType == Const.SIDE_BAR_FEATURE_TEXT;
        // An entry whose ExpireTime is 1000 still runs at 1000 and has ended at 1001. A fixed
        // entry never asks for the time.
        bool isRunning = !isFixed && entry.ExpireTime >= ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        _IconName.Text = LocalizeText(isFixed ? entry.FeatureName : isRunning ? "ID_SIDE_BAR_PRESENTS" : "ID_FEATURE_DAILYCHALLENGEEVENT");
        _Timer.Object.Active = isRunning;
        if (isRunning)
            _Timer.Init(entry.ExpireTime);
    }
}
