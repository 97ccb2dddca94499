/*
 * Asks the player to confirm the removal of the given talismans and names the price in both the
 * message and the button. Confirming hands their ids to the caller; nothing is unequipped here.
 */
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Asks before a hero loses all its talismans.</summary>
public static class UnequipAllQuestion
{
    /// <param name="onConfirm">Takes the talismans' ids.</param>
    /// <param name="onClosed">Runs in any case.</param>
    public static void Ask(IEnumerable<Talisman> talismans, Action<List<string>> onConfirm, Action? onClosed = null)
    {
        // Copied once, so the price shown and the ids handed over come from the same talismans.
        var worn = talismans.ToList();
        int cost = TalismanPrices.GetUnequipCost(worn);
        var button = Alert.GetGenericButton("ID_BUTTON_UNEQUIP", 0, () => onConfirm(worn.ConvertAll(talisman => talisman.Id)));
        button.ButtonText = TalismanPrices.Label(button.ButtonText, cost);
        Alert.Show(new()
        {
            Title = Texts.Localize("ID_TALISMAN_UNEQUIP_ALL_CONFIRMATION_TITLE"),
            Message = Texts.Localize("ID_TALISMAN_UNEQUIP_ALL_CONFIRMATION_BODY", TalismanPrices.Format(cost)),
            UILayer = UILayer.POPUP,
            ButtonConfigs = [button],
            OnClose = _ => onClosed?.Invoke(),
        });
    }
}
