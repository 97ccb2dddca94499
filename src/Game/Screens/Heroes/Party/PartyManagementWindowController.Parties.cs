/*
 * Makes a button for each saved party and marks the selected one. ShowPartyButtons destroys the
 * former buttons and makes new ones. A click runs SelectParty, which stores the choice in
 * PartyManager, marks the buttons and broadcasts ON_PARTY_UPDATED, so that the window's
 * OnPartyUpdated renews party and hero list.
 */
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

// The buttons that choose among the saved parties.
public sealed partial class PartyManagementWindowController
{
    [Stored] private SceneObject _PartySelectionContainer = null!;
    [Stored] private Label _PartyNameText = null!;

    private readonly List<MultiplePartyManagementButton> _multiplePartyButtons = [];

    private void ShowPartyButtons()
    {
        _PartySelectionContainer.Active = _config.MultipleParties;
        foreach (var button in _multiplePartyButtons)
            button.Object.Destroy();
        _multiplePartyButtons.Clear();
        // Without a choice among parties, or without loaded ones, the count is 0: no button is
        // made, but the name is still set.
        int count = _config.MultipleParties ? Parties.UserParties?.Parties.Count ?? 0 : 0;
        for (int i = 0; i < count; i++)
        {
            if (UIPrefabsManager.Load<MultiplePartyManagementButton>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_BUTTON_PREFAB) is not { } button)
                return;
            button.Object.SetParent(_PartySelectionContainer);
            // Labels start at 1 and indexes at 0, so the button "3" selects party 2.
            button.Init(new() { Label = $"{i + 1}", Index = i, OnClick = SelectParty });
            _multiplePartyButtons.Add(button);
        }
        MarkSelectedParty();
    }

    private void SelectParty(int index)
    {
        // Stored first, because MarkSelectedParty reads the choice back from PartyManager.
        Parties.SetSelectedParty(index);
        MarkSelectedParty();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }

    private void MarkSelectedParty()
    {
        int selected = Parties.GetSelectedParty();
        foreach (var (i, button) in _multiplePartyButtons.Index())
            button.SetSelected(i == selected);
        _PartyNameText.Text = _config.MultipleParties ? LocalizeText("ID_PARTY_NAME_FORMAT", selected + 1) : LocalizeText("ID_FEATURE_PARTYMANAGEMENT");
    }
}
