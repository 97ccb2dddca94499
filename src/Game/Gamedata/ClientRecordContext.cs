/*
 * Connects the model's records to the running client by overriding RecordContext. The members that
 * need a service look it up in ServiceLocator on every call and keep no reference, so a service
 * registered later is found by the next read. DescribeDevice works the other way round and writes
 * into the user it is given.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Client.Model;

/// <summary>
/// Answers the records from the client's services. Records are read before the boot has registered all of them, so a
/// missing service is no error here.
/// </summary>
public class ClientRecordContext : RecordContext
{
    /// <summary>
    /// Not cached, so that records see new tables as soon as the provider has swapped them.
    /// </summary>
    public override GamedataWrapper? Gamedata => ServiceLocator.Get<IGamedataProvider>()?.Gamedata;

    public override double Now => ServiceLocator.Get<ITimeProvider>()?.GetUTCTime() ?? 0;

    public override UserStat? UserStat => ServiceLocator.Get<IUserStatProvider>()?.UserStat;

    /// <summary>
    /// Without a localization provider the text is the id itself.
    /// </summary>
    public override string Localize(string id) => ServiceLocator.Get<ILocalizationProvider>()?.Localize(id) ?? id;

    public override string LocalizeOrdinal(int number) =>
        ServiceLocator.Get<ILocalizationManager>()?.LocalizeOrdinal(number) ?? base.LocalizeOrdinal(number);

    public override string Quote(string text) => RichText.Quote(text);

    public override DateTime? ToLocalTime(long utcSeconds) => ServiceLocator.Get<ITimeProvider>()?.GetLocalTimeByUTCTimestamp(utcSeconds);

    public override UserMercenary? FindMercenary(string? id) => ServiceLocator.Get<MercenaryManager>()?.GetUserMercenaryById(id);

    public override List<Talisman>? FindTalismans(List<string>? ids) => ServiceLocator.Get<TalismanManager>()?.GetTalismansByIds(ids);

    public override int GetItemQuantity(string id) => ServiceLocator.Get<InventoryManager>()?.GetQuantity(id) ?? 0;

    public override bool IsAchievementUnlocked(string id) => ServiceLocator.Get<IAchievementProvider>()?.IsAchievementUnlocked(id) ?? false;

    public override BaseMessage? FindHelpMessage(string messageId) => ServiceLocator.Get<GuildManager>()?.GetOwnGuildHelpMessage(messageId);

    public override void DescribeDevice(User user)
    {
        // Whole hours, taken with today's offset: the cast cuts toward zero, so +05:30 gives 5.
        user.TimeZone = (int)TimeZoneInfo.Local.GetUtcOffset(DateTime.Now).TotalHours;
        // Without a user provider both values stay as the user had them.
        if (ServiceLocator.Get<IUserProvider>() is { } provider)
            (user.Platform, user.PushToken) = (provider.Platform, provider.DeviceToken);
        var localization = ServiceLocator.Get<ILocalizationManager>();
        // Without the manager the language is English, but the country is overwritten with null.
        user.Language = localization?.Locale ?? "en";
        user.Country = localization?.GetCountryCode();
        user.DeviceConfig = new()
        {
            Model = Device.Current.Model,
            OS = Utils.GetOperatingSystem(),
            Ram = Device.Current.MemoryMegabytes,
            GPU = Device.Current.GpuName,
            CPU = Device.Current.Processor,
        };
    }
}
