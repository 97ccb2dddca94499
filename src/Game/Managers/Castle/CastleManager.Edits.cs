using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

// The local copy, its undo stack and its saves. An edit is kept until the server has confirmed it.
public sealed partial class CastleManager
{
    // The undo stack, oldest first.
    private readonly List<EditCastleCommand> _editCastleCommands = [];

    // The edits that a save was asked for. They are older than the undo stack and can no longer be undone.
    private readonly List<EditCastleCommand> savingCommands = [];

    // The callbacks of the saves that wait for the one under way.
    private readonly List<Action<ResponseError?>?> waitingSaves = [];

    private Castle? _localCastle;
    private bool _inAdvanceView;
    private bool isSaving;

    public event Action? OnLocalCastleUpdated;

    public Castle LocalCastle => _localCastle ??= CreateEditedCopy(savingCommands.Concat(_editCastleCommands));

    public bool InAdvanceView => _inAdvanceView;

    public void SetEditMode(bool inAdvanceView) => _inAdvanceView = inAdvanceView;

    public bool HasChanges() => _editCastleCommands.Count > 0;

    public void LocalEquipTalent(int slotId, string talentId) => Edit(new EquipTalentCommand(LocalCastle, slotId, talentId));

    public void LocalUnequipTalent(int slotId) => Edit(new UnequipTalentCommand(LocalCastle, slotId));

    public void LocalEquipMercenary(int slotId, string mercenaryId) =>
        Edit(CastleHelper.GetSlotIdForMercenaryId(LocalCastle, mercenaryId) is >= 0 and var currentSlot
            ? new SwapMercenaryCommand(LocalCastle, slotId, currentSlot)
            : new EquipMercenaryCommand(LocalCastle, slotId, mercenaryId));

    public void LocalUnequipMercenary(int slotId) => Edit(new UnequipMercenaryCommand(LocalCastle, slotId));

    public void LocalChangeRoomAffinity(string roomId, string affinityId) => Edit(new ChangeRoomAffinityCommand(LocalCastle, roomId, affinityId));

    public void LocalUnequipAll() => Edit(new UnequipAllCommand(LocalCastle));

    public void Undo()
    {
        if (_editCastleCommands is not [.., var last])
            return;
        // Without a local copy there is nothing to revert: the next one is built without the command.
        if (_localCastle != null)
            last.Revert();
        _editCastleCommands.Remove(last);
        AnnounceEdit();
    }

    public void Reset()
    {
        _editCastleCommands.Clear();
        _localCastle = null;
    }

    public void Save(Action<ResponseError?>? onComplete)
    {
        if (!isSaving && !HasChanges())
        {
            onComplete?.Invoke(null);
            return;
        }
        savingCommands.AddRange(_editCastleCommands);
        _editCastleCommands.Clear();
        waitingSaves.Add(onComplete);
        if (!isSaving)
            SendWaitingSaves();
    }

    public void FinishEdit(Action? onSuccess = null)
    {
        if (InAdvanceView)
            onSuccess?.Invoke();
        else
        {
            Save(error =>
            {
                if (error == null)
                    onSuccess?.Invoke();
            });
        }
    }

    // One request serves all waiting saves, and its body holds every edit that is still unconfirmed.
    private void SendWaitingSaves()
    {
        var (callbacks, sentCount) = (waitingSaves.ToList(), savingCommands.Count);
        waitingSaves.Clear();
        isSaving = true;
        Send([.. savingCommands], isSilent: false, error =>
        {
            if (error is { IsRefusal: true } && !InAdvanceView)
                SendOneByOne(sentCount, () => End(error));
            else
                End(error);
        });

        void End(ResponseError? error)
        {
            isSaving = false;
            if (waitingSaves.Count > 0)
                SendWaitingSaves();
            else if (savingCommands.Count > 0)
                RestoreUnsavedEdits();
            callbacks.ForEach(callback => ClientUtils.Guard(() => callback?.Invoke(error)));
        }
    }

    // The server takes a castle whole or not at all. One edit that it refuses would hold up all others, so that one is taken back.
    private void SendOneByOne(int count, Action onComplete)
    {
        if (count == 0)
        {
            onComplete();
            return;
        }
        var oldest = savingCommands[0];
        Send([oldest], isSilent: true, error =>
        {
            if (error is { IsRefusal: false })
            {
                onComplete();
                return;
            }
            if (error != null)
            {
                savingCommands.Remove(oldest);
                UpdateCastle(Castle);
            }
            SendOneByOne(count - 1, onComplete);
        });
    }

    private void Send(List<EditCastleCommand> commands, bool isSilent, Action<ResponseError?> onComplete)
    {
        var body = CreateEditedCopy(commands);

        // A hero may have been consumed since he was placed; the server would refuse every save that names him.
        body.MercenaryIds = body.MercenaryIds.Where(slot => ServiceLocator.Require<MercenaryManager>().HasMercenary(slot.Value)).ToDictionary();
        _localCastle = null;
        SendCastle(body, isSilent, Confirm, (error, _) => onComplete(error));

        void Confirm(Castle saved)
        {
            savingCommands.RemoveAll(commands.Contains);
            UpdateCastle(saved);
        }
    }

    private void RestoreUnsavedEdits()
    {
        _editCastleCommands.InsertRange(0, savingCommands);
        savingCommands.Clear();
        AnnounceEdit();
    }

    /// <summary>Binds the commands to the copy.</summary>
    private Castle CreateEditedCopy(IEnumerable<EditCastleCommand> commands)
    {
        var copy = Castle.Clone();
        foreach (var command in commands)
        {
            command.UpdateCastle(copy);
            command.Execute();
        }
        return copy;
    }

    private void Edit(EditCastleCommand command)
    {
        command.Execute();
        _editCastleCommands.Add(command);
        AnnounceEdit();
    }

    private void AnnounceEdit()
    {
        OnLocalCastleUpdated?.Invoke();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED);
    }
}
