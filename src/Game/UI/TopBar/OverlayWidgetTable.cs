/*
 * Maps each widget type to the template that OverlayController loads for it and to the class it
 * expects on that template. LoadWidget asks Find for the entry, loads AssetPath and takes the
 * first component that is an instance of ComponentType. That component is then cached and serves
 * all later lookups of the type. The table is filled once, when the class is first used, and isn't
 * changed afterwards.
 */
using Brask.Pellam.UI;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The template and main component of each top bar widget.</summary>
internal static class OverlayWidgetTable
{
    /// <summary>
    /// A widget type needs an entry here before a screen can use it; without one, PlaceWidget skips
    /// it. The class matters beyond loading: SetWidgetText acts only on TopBarTextWidget,
    /// TopBarTimer and TopBarNotificationWidget, so another class for Title would leave its text
    /// unset. Component fits any template, as for Padding. The three tab types share a class but
    /// have their own templates, so they can be shown together. Suffixes may differ from the enum
    /// names, as with LockButton and "BtnFavorite". Repeating a key throws no error: the later
    /// entry replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<WidgetType, OverlayWidgetConfig> widgets = new()
    {
        [WidgetType.BackButton] = Widget<ButtonBaseController>("BtnBack"),
        [WidgetType.SoftCurrency] = Widget<UserStatWidget>("SoftCurrency"),
        [WidgetType.PremiumCurrency] = Widget<UserStatWidget>("PremiumCurrency"),
        [WidgetType.Title] = Widget<TopBarTextWidget>("Title"),
        [WidgetType.MenuButton] = Widget<ButtonBaseController>("BtnMenu"),
        [WidgetType.Might] = Widget<TopBarTextWidget>("Might"),
        [WidgetType.Keys] = Widget<UserStatWidget>("Keys"),
        [WidgetType.PlayerInfo] = Widget<TopBarPlayerInfoWidget>("PlayerInfo"),
        [WidgetType.Padding] = Widget<Component>("Padding"),
        [WidgetType.PartyStats] = Widget<Component>("PartyStats"),
        [WidgetType.Capacity] = Widget<TopBarCapacityWidget>("Capacity"),
        [WidgetType.Chat] = Widget<FooterChatWidgetController>("Chat"),
        [WidgetType.Tabs] = Widget<TopBarTabWidgetController>("Tabs"),
        [WidgetType.ChatControls] = Widget<ChatControlsWidget>("ChatControls"),
        [WidgetType.Dropdown] = Widget<TopBarDropDownWidget>("Dropdown"),
        [WidgetType.LeftAlignedTitle] = Widget<TopBarTextWidget>("LeftAlignedTitle"),
        [WidgetType.SortButton] = Widget<ButtonBaseController>("Sort"),
        [WidgetType.Trophies] = Widget<UserStatWidget>("Trophies"),
        [WidgetType.PvpCurrency] = Widget<UserStatWidget>("PvpCurrency"),
        [WidgetType.PvpEnergy] = Widget<UserStatWidget>("PvpEnergy"),
        [WidgetType.LockButton] = Widget<TopBarLockController>("BtnFavorite"),
        [WidgetType.InfoButton] = Widget<TopBarInfoButton>("BtnInfo"),
        [WidgetType.PODKeys] = Widget<PitOfDespairKeyWidget>("PODKeys"),
        [WidgetType.SiegePoints] = Widget<UserStatWidget>("SiegePoints"),
        [WidgetType.RefreshNotification] = Widget<TopBarRefreshWidgetController>("RefreshNotification"),
        [WidgetType.GuildCurrency] = Widget<UserStatWidget>("GuildCurrency"),
        [WidgetType.CloseButton] = Widget<ButtonBaseController>("BtnClose"),
        [WidgetType.Tabs2] = Widget<TopBarTabWidgetController>("Tabs_2"),
        [WidgetType.Tabs3] = Widget<TopBarTabWidgetController>("Tabs_3"),
        [WidgetType.GenericButton] = Widget<TopBarGenericButtonWidget>("GenericBtn"),
        [WidgetType.Notification] = Widget<TopBarNotificationWidget>("Notification"),
        [WidgetType.Timer] = Widget<TopBarTimer>("Timer"),
        [WidgetType.QuestTracker] = Widget<TopbarQuestWidget>("Quest"),
        [WidgetType.MercenaryCapacity] = Widget<TopBarCapacityWidget>("MercenaryCapacity"),
        [WidgetType.TalismanCapacity] = Widget<TopBarCapacityWidget>("TalismanCapacity"),
        [WidgetType.ShieldWidget] = Widget<ShieldTimerWidget>("ShieldTimer"),
        [WidgetType.GenericRoundButton] = Widget<TopBarGenericRoundButtonWidget>("GenericRoundBtn"),
        [WidgetType.SellButton] = Widget<ButtonBaseController>("BtnSell"),
        [WidgetType.ClearSiegePathButton] = Widget<ButtonBaseController>("BtnClearSiegePath"),
        [WidgetType.UndoCastleButton] = Widget<ButtonBaseController>("BtnUndoCastle"),
        [WidgetType.RevertCastleButton] = Widget<ButtonBaseController>("BtnRevertCastle"),
        [WidgetType.SaveCastleButton] = Widget<ButtonBaseController>("BtnSaveCastle"),
        [WidgetType.UnequipAllCastleButton] = Widget<ButtonBaseController>("BtnUnequipAllCastle"),
        [WidgetType.UnequipAllTalismansButton] = Widget<TopBarGenericRoundButtonWidget>("BtnUnequipAll"),
        [WidgetType.SwapAllTalismansButton] = Widget<TopBarGenericRoundButtonWidget>("BtnSwapAll"),
        [WidgetType.SetSellModeButton] = Widget<AnimatedToggle>("SellMode"),
        [WidgetType.RaidTickets] = Widget<UserStatWidget>("RaidTickets"),
        [WidgetType.HelpButton] = Widget<ButtonBaseController>("BtnHelp"),
        [WidgetType.News] = Widget<ButtonBaseController>("BtnNews"),
        [WidgetType.Mailbox] = Widget<ButtonBaseController>("BtnMailbox"),
        [WidgetType.Settings] = Widget<ButtonBaseController>("BtnSettings"),
        [WidgetType.Boosts] = Widget<ButtonBaseController>("Boosts"),
        [WidgetType.CodexTracker] = Widget<TopBarCapacityWidget>("Codex"),
        [WidgetType.SetUnsummonModeButton] = Widget<AnimatedToggle>("UnsummonMode"),
        [WidgetType.SoulDust] = Widget<UserStatWidget>("SoulDust"),
    };

    /// <summary>
    /// Gives null for a type without an entry, which LoadWidget treats as a widget that can't be
    /// loaded.
    /// </summary>
    public static OverlayWidgetConfig? Find(WidgetType type) => widgets.GetValueOrDefault(type);

    /// <summary>
    /// Joins the shared path prefix and the suffix, so Tabs2 gets Const.TOP_BAR_WIDGET + "Tabs_2"
    /// with TopBarTabWidgetController. The constraint lets the compiler reject a class that is no
    /// Component; whether the template really has it shows only when it is loaded.
    /// </summary>
    private static OverlayWidgetConfig Widget<T>(string suffix) where T : Component => new(Const.TOP_BAR_WIDGET + suffix, typeof(T));
}
