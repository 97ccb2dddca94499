/*
 * Opens the older talent popups one at a time from sample entry points, with def_watch_lamp as the
 * example talent. The popups about a slot or talent take their castle from the
 * ICastleConfigProvider service, and SelectTalentScreenController requires it as soon as it is
 * created, so ShowOwnCastle runs before that screen opens. ShowOwnCastle registers an OwnCastle
 * over the edit manager if no provider exists yet. TalentTree needs no provider, since its rows
 * come from the game data.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The older talent screens on the player's own castle.</summary>
public static class OldTalentScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void OldTalents()
    {
        ShowOwnCastle();
        WindowsManager.Open(Const.CASTLE_MANAGEMENT_TALENT_COLLECTION_SCREEN_PREFAB, UILayer.POPUP);
    }

    [SampleScreen(Player = "Veteran")]
    public static void OldTalentsForSlot()
    {
        // SlotByTalentId holds only equipped talents, so this lookup throws unless the player's
        // castle has def_watch_lamp in a slot.
        int slot = ShowOwnCastle().Castle.SlotByTalentId["def_watch_lamp"].Id;
        WindowsManager.Open<SelectTalentScreenController>(Const.CASTLE_MANAGEMENT_SELECT_TALENT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(ServiceLocator.Require<ICastleConfigProvider>().Castle.SlotsById[slot], null);
    }

    [SampleScreen(Player = "Veteran")]
    public static void OldTalentInformation()
    {
        // Kept in a variable so that the talent and its slot come from the same config; OwnCastle
        // builds a new one at each read.
        var castle = ShowOwnCastle().Castle;
        WindowsManager.Open<CastleTalentInfoPopupController>(Const.CASTLE_MANAGEMENT_TALENT_INFO_POPUP_PREFAB, UILayer.POPUP)
            ?.Init(castle.TalentsById["def_watch_lamp"], _ => { }, null, castle.SlotByTalentId["def_watch_lamp"]);
    }

    [SampleScreen(Player = "Veteran")]
    public static void OldTalentUpgrade() =>
        WindowsManager.Open<CastleTalentUpgradePopupController>(Const.CASTLE_MANAGEMENT_TALENT_UPGRADE_POPUP_PREFAB, UILayer.POPUP)
            ?.Init(ShowOwnCastle().Castle.TalentsById["def_watch_lamp"], null);

    [SampleScreen(Player = "Veteran")]
    public static void TalentTree() =>
        WindowsManager.Open<SiegeCastleTalentTreeController>(Const.SIEGE_CASTLE_TALENT_TREE_SCREEN_PREFAB, UILayer.SCREEN)?.Configure(null);

    /// <summary>Stands in for the older castle view, which otherwise tells these screens what stands where.</summary>
    internal static ICastleConfigProvider ShowOwnCastle()
    {
        // A provider that is already registered wins, so a second call doesn't register another.
        if (ServiceLocator.Get<ICastleConfigProvider>() is { } view)
            return view;
        var own = new OwnCastle();
        ServiceLocator.Register<ICastleConfigProvider>(own);
        return own;
    }

    private sealed class OwnCastle : ICastleConfigProvider
    {
        public event Action? OnCastleConfigUpdated
        {
            add => Edits.OnLocalCastleUpdated += value;
            remove => Edits.OnLocalCastleUpdated -= value;
        }

        /// <summary>
        /// Built anew at each read, so it follows the local edits, but objects from two reads are
        /// not the same instances. Missing heroes count as an empty list.
        /// </summary>
        public CastleConfig Castle => new(Edits.LocalCastle, ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? []);

        private static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();
    }
}
