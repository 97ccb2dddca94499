/*
 * Hides the product list and shows a note while the player is in no guild, and hides the
 * empty-list note so that the two don't appear together.
 */
using Brask.Client.Model;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>The clan's shelf, for members of a clan.</summary>
public sealed class StoreTabGuildController : StoreTabController
{
    [Stored] private SceneObject _NotInClan = null!;

    protected override bool ShowsList => base.ShowsList && IsInClan;

    private static bool IsInClan => UserInfo.GetLocalUserInfo()?.IsInGuild() == true;

    protected override void RefreshView()
    {
        _NotInClan.Active = !IsInClan;
        if (IsInClan)
            base.RefreshView();
        else
            EmptyNote.SafeSetActive(false);
    }
}
