using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows notifications one at a time, each in the game modes where it doesn't disturb.</summary>
public sealed class GlobalNotifierManager : IDisposable
{
    // In the order of their arrival; the one that plays stays in it.
    private readonly List<NotificationInfo> _notificationsList = [];
    private readonly EventListeners listeners = new();
    private GameModeManager.GameModeType _currentModeType;
    private NotificationInfo? _playingNotification;
    private bool _isPaused;

    public GlobalNotifierManager() => listeners.Listen(GameEventsConstants.ON_GAME_MODE_READY, OnGameModeReady);

    private static bool IsModeChanging => GameModeManager.Instance is { IsSwitching: true };

    /// <summary>A fight is not to be interrupted, and a mode that is being left would take the notification with it.</summary>
    private static bool HasToWait => IsModeChanging || CombatGameManager.Instance is { ShowsEnding: false };

    public void Dispose() => listeners.Dispose();

    public void AddNotification(NotificationInfo info)
    {
        _notificationsList.Add(info);
        CheckNotifications();
    }

    /// <summary>Shows the first that the current mode allows, if nothing is shown yet.</summary>
    public void CheckNotifications()
    {
        if (_playingNotification != null || _isPaused || HasToWait)
            return;
        bool isLed = FtueManager.HoldsPlayer;
        if (_notificationsList.Find(info => info.ModesToShow.Contains(_currentModeType) && !(isLed && info.Config.AwaitsAnswer)) is not { } next)
            return;
        _playingNotification = next;
        Play(next);
    }

    /// <summary>Pauses the queue. The current notification keeps playing.</summary>
    public void Pause() => _isPaused = true;

    public void Unpause()
    {
        _isPaused = false;
        CheckNotifications();
    }

    /// <summary>Takes all away, the one that plays included.</summary>
    public void CleanUp()
    {
        var all = _notificationsList.ToArray();
        _notificationsList.Clear();
        foreach (var info in all)
            RemovePanel(info);
    }

    /// <summary>So that a further amount can be added to a notification that waits.</summary>
    public T? GetQueuedNotifierConfig<T>(Func<T, bool>? match = null) where T : BaseNotifier.BaseConfig =>
        _notificationsList.Select(info => info.Config).OfType<T>().FirstOrDefault(config => match?.Invoke(config) ?? true);

    private void OnGameModeReady(object? mode)
    {
        _currentModeType = mode is GameModeManager.GameModeType type ? type : GameModeManager.GameModeType.Undefined;
        CheckNotifications();
    }

    private void Play(NotificationInfo info)
    {
        if (UIPrefabsManager.Load(info.Prefab) is not { } panel)
        {
            LogManager.LogError("Invalid notifier prefab: " + info.Prefab);
            Complete(info);
            return;
        }
        if (panel.Get<BaseNotifier>() is not { } notifier)
        {
            LogManager.LogError("Prefab not a BaseNotifier: " + info.Prefab);
            panel.Destroy();
            Complete(info);
            return;
        }
        WindowsManager.AddToCanvas(panel, UILayer.DIALOGUE);
        info._NotifierObj = panel;
        info.Config.OnComplete = () => Complete(info, comesAgain: IsModeChanging && info.Config.AwaitsAnswer);
        notifier.PlayNotification(info.Config);
    }

    private void Complete(NotificationInfo info, bool comesAgain = false)
    {
        if (_playingNotification != info)
            return;
        if (!comesAgain)
            _notificationsList.Remove(info);
        RemovePanel(info);
        _playingNotification = null;
        CheckNotifications();
    }

    private static void RemovePanel(NotificationInfo info)
    {
        if (info._NotifierObj.Live() is { } panel)
            WindowsManager.RemoveFromCanvas(panel, delete: true, changeParent: true);
        info._NotifierObj = null;
    }
}
