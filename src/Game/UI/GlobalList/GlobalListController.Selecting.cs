/*
 * Keeps selectedIds in step with what the entries show. The ids are the real state: an entry
 * without a cell is not told, and SetCell shows its state once it gets one. Entries are told
 * first, and OnSelectionChange comes last.
 */
namespace Brask.Sarvik.UI;

// Selection and its listeners.
public sealed partial class GlobalListController
{
    /// <summary>Handles a click on an entry. With multiple selection, a second click deselects it.</summary>
    public void OnSelected(string id, int buttonId)
    {
        // After this the id is no longer selected, so Remove returns false and a second click on
        // the same entry keeps it selected. The callback waits, so that the listener hears of one
        // change, not two.
        if (!config.IsMultipleSelect)
            ClearSelectedCards(triggerCallback: false);
        bool isSelected = !selectedIds.Remove(id);
        if (isSelected)
        {
            // With MaxSlots 3 and three selected, a fourth is ignored without a callback;
            // deselecting still works.
            if (config.IsMultipleSelect && selectedIds.Count >= config.MaxSlots)
                return;
            selectedIds.Add(id);
        }
        if (GetButtonById(buttonId) is { } entry)
            Tell(entry, isSelected, buttonId);
        ShowSlotCount();
        config.Callback?.OnSelectionChange(selectedIds);
    }

    public void ClearSelectedCards(bool triggerCallback)
    {
        foreach (string id in selectedIds)
            foreach (var (index, entry) in cardSlots)
                if (entry.GetObjectId() == id)
                    Tell(entry, isSelected: false, index);
        ForgetSelected(triggerCallback);
    }

    /// <summary>Also tells the entries that were not selected.</summary>
    public void ClearAllCards(bool triggerCallback)
    {
        foreach (var (index, entry) in cardSlots)
            Tell(entry, isSelected: false, index);
        ForgetSelected(triggerCallback);
    }

    private void ForgetSelected(bool triggerCallback)
    {
        selectedIds.Clear();
        ShowSlotCount();
        if (triggerCallback)
            config.Callback?.OnSelectionChange(selectedIds);
    }

    private void Tell(IGlobalListObject entry, bool isSelected, int index)
    {
        entry.SetSelectedObject(isSelected);
        (config.Callback as IGlobalListListenerSpecialBehaviour)?.DoListenerSpecialBehaviour(entry, isSelected, index);
    }
}
