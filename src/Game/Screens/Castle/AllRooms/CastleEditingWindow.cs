using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A screen that collects changes to the castle until the player saves them.</summary>
public abstract class CastleEditingWindow : SarvikWindowController
{
    protected static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();

    [Handler]
    public void OnClickSave()
    {
        if (Edits.HasChanges())
            Save("ID_CASTLE_SAVED");
    }

    [Handler]
    public void OnClickUndo() => Edits.Undo();

    public void CheckChanges()
    {
        var state = Edits.HasChanges() ? ButtonState.ACTIVE : ButtonState.DISABLED;
        foreach (var button in GetEditButtons())
            button?.SetState(state);
    }

    /// <summary>Asks what to do with unsaved changes, if there are any, and then goes on.</summary>
    public void CheckBeforeLeave(Action queuedAction)
    {
        if (!Edits.HasChanges())
        {
            queuedAction();
            return;
        }

        Alert.Show(new()
        {
            Title = LocalizeText("ID_CASTLE_CHANGES_NOT_SAVED_TITLE"),
            Message = LocalizeText("ID_CASTLE_CHANGES_NOT_SAVED_DESC"),
            UILayer = UILayer.POPUP,
            ShowClose = false,
            ButtonConfigs =
            [
                new()
                {
                    PrefabName = Alert.GENERIC_RED_BUTTON_PREFAB,
                    ButtonText = LocalizeText("ID_BUTTON_CASTLE_DISCARD_CHANGES"),
                    Order = 0,
                    ButtonAction = () =>
                    {
                        Edits.Reset();
                        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED);
                        queuedAction();
                    },
                },
                Alert.GetGenericButton("ID_BUTTON_CASTLE_APPLY_CHANGES", 1, () =>
                {
                    Edits.Save(null);
                    queuedAction();
                }),
            ],
        });
    }

    /// <returns>The buttons for saving and undoing, as far as they are there.</returns>
    protected abstract IEnumerable<ButtonBaseController?> GetEditButtons();

    /// <summary>If it fails, the connection tells why, and the changes can be saved again.</summary>
    /// <param name="messageId">Tells the player that it is done.</param>
    /// <param name="then">Called after a successful save, once the player has read that.</param>
    protected void Save(string messageId, Action? then = null) => CallServer(
        done => Edits.Save(done), () => GlobalCalloutsController.ShowCallout(LocalizeText(messageId), onComplete: then), view: LoadingViewType.UI);

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, CheckChanges);
        Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, CheckChanges);
    }

    /// <summary>However the screen was closed, no change gets lost.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (App.Quitting || ServiceLocator.Get<ICastleEditManager>() is not { } edits || !edits.HasChanges())
            return;
        string message = LocalizeText("ID_CASTLE_SAVED");
        edits.Save(error =>
        {
            if (error == null)
                GlobalCalloutsController.ShowInMiddle(message);
        });
    }
}
