using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The other members' requests for help, and what the player has earned by helping today.</summary>
public sealed class GuildHelpFeedController : GuildFeedListController
{
    [Stored] private GuildLoyaltyWidget? _LoyaltyWidget = null;

    public override void RefreshMessages()
    {
        SetLoyalty();
        base.RefreshMessages();
    }

    public void SetLoyalty() => _LoyaltyWidget?.Init();

    public override void SetCell(int index, ScrollViewCell cell) =>
        (cell as GuildFeedCellBaseController)?.Init(guildFeed[index], GuildFeedCellBaseController.RequestUserInfoForIds);

    protected override List<BaseMessage> ReadMessages() => Clan.GuildHelpFeedItems;
}
