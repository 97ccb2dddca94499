/*
 * Keeps one numbered button per user party in step with PartyManager, which holds the selection
 * itself. Init rebuilds the row from scratch and can be called again. A tap runs Select, which
 * stores the index before the highlight is redrawn, because MarkSelected reads it back from the
 * manager.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>A button for each of the player's parties. The one that is chosen fights from now on.</summary>
public sealed class PartySelection : UIComponentBase
{
    private readonly List<MultiplePartyManagementButton> buttons = [];
    private Action? onSelected;

    private static PartyManager Parties => ServiceLocator.Require<PartyManager>();

    public void Init(Action onSelected)
    {
        this.onSelected = onSelected;
        foreach (var button in buttons)
            button.Object.Destroy();
        buttons.Clear();
        // Without UserParties the bound is null, the comparison is false and no button is made.
        for (int i = 0; i < Parties.UserParties?.Parties.Count; i++)
        {
            if (UIPrefabsManager.Load<MultiplePartyManagementButton>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_BUTTON_PREFAB) is not { } button)
                return;
            button.Object.SetParent(Object);
            // The label counts from 1 but the index from 0: the button "1" selects party 0.
            button.Init(new() { Label = $"{i + 1}", Index = i, OnClick = Select });
            buttons.Add(button);
        }
        MarkSelected();
    }

    private void Select(int index)
    {
        Parties.SetSelectedParty(index);
        MarkSelected();
        onSelected?.Invoke();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }

    private void MarkSelected()
    {
        foreach (var (i, button) in buttons.Index())
            button.SetSelected(i == Parties.GetSelectedParty());
    }
}
