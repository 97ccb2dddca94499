using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>The clan's shelf, for members of a clan.</summary>
public sealed class StoreTabGuildController : StoreTabController
{
    [Stored] private SceneObject _NotInClan = null!;

    protected override void RefreshView()
    {
        bool isInClan = UserInfo.GetLocalUserInfo()?.IsInGuild() == true;
        _NotInClan.Active = !isInClan;
        List.Object.Active = isInClan;
        if (isInClan)
            base.RefreshView();
        else
            EmptyNote.SafeSetActive(false);
    }
}
