using System.Reflection;
using Brask.Server;

namespace Brask.Tests.Month;

/// <summary>
/// The steps of a scripted player, who acts through the managers alone. Each feature adds its steps and its
/// <see cref="SnapshotAttribute"/> methods in a partial file. Every step ends with a new sign-in, which replaces the managers.
/// </summary>
public abstract partial class MonthTest : OnlineTest
{
    private static readonly MethodInfo[] snapshots =
    [
        .. typeof(MonthTest).GetMethods(BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static)
            .Where(method => method.IsDefined(typeof(SnapshotAttribute))),
    ];

    protected MonthTest(PlayerPreset player)
        : base(player)
    {
    }

    /// <inheritdoc cref="OnlineTest(string)"/>
    protected MonthTest(string? folder)
        : base(folder)
    {
    }

    /// <summary>Plays the step, then checks that the managers hold what a fresh sign-in brings and that no balance is below zero.</summary>
    protected virtual void Step(string name, Action play)
    {
        play();
        UntilPushed();
        var held = TakeSnapshots();
        SignIn();
        foreach (var (what, fresh) in TakeSnapshots())
        {
            if (held[what] != fresh)
                throw Failure($"After '{name}', {what} differs from a fresh sign-in.\nHeld:  {held[what]}\nFresh: {fresh}");
        }

        int[] balances =
        [
            Stat.FreeSoftCurrency, Stat.PaidSoftCurrency, Stat.PremiumCurrency, Stat.IAPCurrency, Stat.PVPCurrency, Stat.SiegePoints,
            Stat.GuildCurrency, Stat.RaidTickets, Stat.SoulDust, Stat.PVE.EnergyLeft, Stat.PVP.EnergyLeft,
            .. Items.Inventory!.Recipes.Select(item => item.Quantity),
        ];
        Assert.True(balances.Min() >= 0, $"After '{name}' a balance is below zero.");
    }

    [Snapshot]
    private static object Statistics() => Stat;

    /// <returns>What the managers hold, as JSON, by the name of its <see cref="SnapshotAttribute"/> method.</returns>
    protected Dictionary<string, string> TakeSnapshots() =>
        snapshots.ToDictionary(method => method.Name, method => ServerJson.Write(method.Invoke(this, null)));
}
