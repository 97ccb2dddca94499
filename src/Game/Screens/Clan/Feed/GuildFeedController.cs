/*
 * Feeds the shared message list with the clan's feed items, sets up their cells with a click
 * handler and opens a player's tooltip. Loading and refreshing stay in the base class.
 */
using System.Numerics;
using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>The clan's news and the requests to join.</summary>
public sealed class GuildFeedController : GuildFeedListController
{
    public override void OpenPlayerTooltip(UserInfo player, Vector3 position)
    {
        var info = new ButtonListWidgetController.ButtonConfig(LocalizeText("ID_BUTTON_INFO"), ButtonState.ACTIVE, true, () =>
            WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(player.Id, false, false));
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new() { ObjPrefab = Const.BUTTON_LIST_WIDGET_PREFAB, ObjConfig = new ButtonListWidgetController.Config([info]) }, position);
    }

    /// <summary>
    /// This Init stores the click handler and passes on to the overload with the profile lookup,
    /// which the cells for join requests and help override.
    /// </summary>
    public override void SetCell(int index, ScrollViewCell cell) =>
        (cell as GuildFeedCellBaseController)?.Init(guildFeed[index], ChatType.Global, OnCellClicked);

    protected override List<BaseMessage> ReadMessages() => Clan.GuildFeedItems;
}
