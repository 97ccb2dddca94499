using Brask.Client;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;

namespace Brask.Tests.Road;

/// <summary>A player's notes, each with the time of the game and what he owns.</summary>
/// <param name="file">Null: he keeps none.</param>
internal sealed class Diary(string? file)
{
    public void Write(string text)
    {
        if (file == null)
            return;
        var (now, stat) = (EasyTimer.Time.GetUtcNow(), ServiceLocator.Get<UserManager>()?.UserStat);
        string state = stat == null ? "not signed in" : $"level {stat.Level}, might {HeroPlan.PartyMight}, {stat.PVE.EnergyLeft} keys, {stat.SoftCurrency} coins, {stat.TotalPremiumCurrency} glass";
        File.AppendAllText(file, $"day {(now.Date - FrameClock.Start.Date).Days + 1} {now:HH:mm}  {state}: {text}\n");
    }
}
