using System.Numerics;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The base class of lists of messages: a tap on a cell leads to its sender.</summary>
public abstract class ChatCellListController : UIComponentBase
{
    public void OnCellClicked(IChatCell cell)
    {
        if (cell.ChatMessage?.From is not { Length: > 0 } sender)
            return;
        var place = WindowsManager.UIScreenToWorldPoint(new(Input.PointerPosition, 0));
        CallServer<UserInfo?>(
            done => ServiceLocator.Require<UserInfoCacheManager>().Get(sender, done.Invoke),
            player =>
            {
                if (player != null)
                    OpenPlayerTooltip(player, place);
            },
            view: LoadingViewType.UI);
    }

    /// <param name="position">Where the player tapped, in the world.</param>
    public virtual void OpenPlayerTooltip(UserInfo player, Vector3 position)
    {
    }
}
