/*
 * Builds the menu that opens on a tapped sender, and carries out its choices. OpenPlayerTooltip
 * collects the buttons that fit the player and the room, then hands them with the position to the
 * tooltip provider. Muting and unmuting go through a confirmation first, and MessagingManager is
 * told only when the player agrees.
 */
using System.Numerics;
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

// What can be done with a sender.
public sealed partial class ChatMessageListController
{
    private static MessagingManager Messaging => ServiceLocator.Require<MessagingManager>();

    public override void OpenPlayerTooltip(UserInfo player, Vector3 position)
    {
        List<ButtonListWidgetController.ButtonConfig> buttons = [];
        Add("ID_BUTTON_INFO", () => WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(player.Id, false, false));
        // In the clan's own room this button is left out, as it is for a player without a clan.
        if (_delegate?.CurrentType != ChatType.Guild && player.IsInGuild())
            Add("ID_BUTTON_CLAN", () => OpenClan(player.GuildId));
        if (player.Id != playerId)
        {
            // This is read once, when the menu opens, so an open menu keeps its button even if the
            // state changes meanwhile.
            if (Messaging.IsMuted(player.Id))
                Add("ID_BUTTON_UNMUTE", () => AskToUnmute(player.Id, () => GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_PLAYER_UNMUTED"))));
            else
                Add("ID_BUTTON_MUTE", () => AskToMute(player.Id));
        }
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new() { ObjPrefab = Const.BUTTON_LIST_WIDGET_PREFAB, ObjConfig = new ButtonListWidgetController.Config(buttons) }, position);

        void Add(string text, Action onClick) => buttons.Add(new(LocalizeText(text), ButtonState.ACTIVE, true, onClick));
    }

    /// <param name="onUnmuted">Tells the player about it.</param>
    internal static void AskToUnmute(string player, Action onUnmuted) =>
        Alert.AskToConfirm("ID_UNMUTE_CONFIRM_HEADER", "ID_UNMUTE_CONFIRM_TEXT", "ID_BUTTON_UNMUTE", () =>
        {
            Messaging.UnMute(player);
            onUnmuted();
        });

    /// <summary>
    /// The flag for Init is true only in combat mode; without a GameModeManager the comparison with
    /// null gives false.
    /// </summary>
    private static void OpenClan(string clanId) =>
        WindowsManager.Open<GuildInfoPopupController>(Const.GUILD_INFO_POPUP_PREFAB, UILayer.POPUP)?
            .Init(clanId, GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.CombatMode);

    private void AskToMute(string player) => Alert.AskToConfirm("ID_MUTE_CONFIRM_HEADER", "ID_MUTE_CONFIRM_TEXT", "ID_BUTTON_MUTE", () =>
    {
        Messaging.Mute(player);
        GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_PLAYER_MUTED"));
    });
}
