/*
 * Drives real-money, gem and stall purchases against the test server and breaks each one at a
 * chosen request. For every mix of step, fault stage and interruption, Check notes the stored
 * wealth, sets the fault with Break, buys, repairs and compares. The fault rule and the waiting
 * loop in Buy share isBroken, and the purchase callbacks fill outcomes. Whatever broke, the server
 * must hold either the whole change or none of it, and the game must show what the server holds.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Sarvik.Managers;
using Brask.Server;
using Engine;

namespace Brask.Tests.Account;

/// <summary>Buys again and again, and each time something else breaks at one step of the purchase.</summary>
public sealed class InterruptedPurchaseTests : AccountTest
{
    private const string Oil = "item_lamp_oil";

    /// <summary>
    /// One entry for each callback of the current purchase, null meaning success. Buy clears it
    /// first, so a callback that came twice would show up as a second entry.
    /// </summary>
    private readonly List<ResponseError?> outcomes = [];
    /// <summary>
    /// The fault rule sets it and the loop in Buy polls it; volatile makes the write visible even
    /// if the rule runs on another thread.
    /// </summary>
    private volatile bool isBroken;

    /// <summary>
    /// The server's data lies on disk because a Kill restarts the server in the middle of the test,
    /// and the player has to outlast that.
    /// </summary>
    public InterruptedPurchaseTests() : base(isOnDisk: true)
    {
        BeginStart(Pellam.UI.LoginMethodController.GUEST);
        InAppPurchaseManager.Initialize();
        UntilSignedIn();
        // A coin sack costs 40 gems and the oil 25, so this lasts for hundreds of rounds, and no
        // purchase fails for want of gems.
        Stored(player => player.Grant(ItemKeys.Premium, 10_000));
        PutOilOnTheStall();
        // The gems and the offer were written to the stored player while the game was running, so
        // it starts again to load them.
        StartGame();
    }

    private enum Interruption
    {
        /// <summary>One message is lost with its connection, and the game goes on.</summary>
        ShortCut,

        /// <summary>From there on nothing gets through, until the player starts the game again.</summary>
        LongCut,

        /// <summary>The game ends there, and its server with it.</summary>
        Kill,
    }

    /// <summary>What is bought, what that changes, and the requests that it takes.</summary>
    public static TheoryData<string, Wealth, string[]> Purchases => new()
    {
        { "rose_pouch", new(Gems: 120, Payments: 1), ["/zorv/restore", "/zorv/items", "/zorv/pay", "/zorv/finish", "/products/check-purchase", "/store"] },
        { "coin_sack", new(Gems: -40, Coins: 3000), ["/products/buy", "/store"] },
        { "oil from the stall", new(Gems: -25, Oil: 1), ["/products/rotating-store/item/buy", "/store"] },
    };

    [Theory]
    [MemberData(nameof(Purchases))]
    public void Whatever_breaks_the_player_keeps_the_money_or_gets_the_goods(string product, Wealth change, string[] steps)
    {
        // The rounds share one player, and each begins with what the last one left. That is why
        // Check measures a difference and not fixed totals.
        foreach (string step in steps)
            foreach (var stage in Enum.GetValues<FaultStage>())
                foreach (var interruption in Enum.GetValues<Interruption>())
                    Check(product, change, step, stage, interruption);
    }

    private void Check(string product, Wealth change, string step, FaultStage stage, Interruption interruption)
    {
        // An earlier round may have bought the offer. This makes it available again at the price
        // that the expected change counts on.
        PutOilOnTheStall();
        var before = StoredWealth();

        Break(step, stage, interruption);
        Buy(product, interruption);
        Repair(interruption);

        var after = StoredWealth();
        // Record equality compares all four amounts. With 10,000 gems and 500 coins before, a coin
        // sack must leave exactly 9,960 and 3,500; gems gone without coins match neither state.
        bool isBought = after == before + change;
        string report = $"{interruption} at the {stage} of {step}: {before} became {after}, the game shows {ShownWealth()} and reported [{string.Join(", ", outcomes)}].";
        Assert.True(isBought || after == before, report);
        // The game does not count real payments, and ShownWealth leaves them at 0, so they are
        // blanked here too.
        Assert.True(ShownWealth() == after with { Payments = 0 }, report);
        // Only after a short cut must the purchase have reported. It reads as (error == null) ==
        // isBought: exactly one answer, and success if and only if the goods are stored.
        Assert.True(interruption != Interruption.ShortCut || (outcomes is [var error] && error == null == isBought), report);
        _ = Errors;
    }

    private void Break(string step, FaultStage stage, Interruption interruption)
    {
        isBroken = false;
        Server.Faults.Rule = (path, at) =>
        {
            // Being broken already rules out a second hit, so a repeated request for the same step
            // gets through after a short cut.
            bool breaksNow = !isBroken && (path, at) == (step, stage);
            isBroken |= breaksNow;
            // Null lets a message pass. That holds before the chosen step, and after it only for a
            // short cut; the other two go on failing until Repair removes the rule.
            if (!breaksNow && (!isBroken || interruption == Interruption.ShortCut))
                return null;
            return interruption == Interruption.Kill ? Fault.Swallow : Fault.Cut;
        };
    }

    /// <summary>Ends with the purchase's outcome, or with the game.</summary>
    private void Buy(string product, Interruption interruption)
    {
        var store = Get<IStoreManager>();
        outcomes.Clear();
        // "oil from the stall" is a label and no product ID, so the lookup gives null and the
        // first stall offer is bought, the one that PutOilOnTheStall sets.
        if (store.GetProductById(product) != null)
            store.Buy(product, ProductCategories.CURRENCY, (error, _) => outcomes.Add(error));
        else
            store.Buy(store.GetRotatingStoreProducts()[0].UID, ProductCategories.ROTATING, (error, _) => outcomes.Add(error));

        bool hasPaid = false;
        Until(() =>
        {
            // Purchases for gems show no payment sheet, so the loop looks for the button instead
            // of waiting for it. hasPaid keeps it to one tap while the label stays in view.
            if (!hasPaid && Scenes.All<Label>().Exists(label => label.TextKey == Pay))
            {
                hasPaid = true;
                TapWhenShown(Pay);
            }

            // Lets the waits between two attempts pass quickly.
            Frame(seconds: Connection.Client!.GetActiveRequestCount() > 0 ? 0.05 : 1);
            // A killed game has nothing more to report, so the break alone ends the wait. If the
            // purchase never made the request, isBroken would stay false and the wait could not
            // succeed, which also proves the list of steps.
            return isBroken && (interruption == Interruption.Kill || outcomes.Count > 0 || ClientErrorManager.FatalErrorActive);
        });
    }

    private void Repair(Interruption interruption)
    {
        // Must go first, since everything below needs requests that get through.
        Server.Faults.Rule = null;
        if (interruption == Interruption.ShortCut)
        {
            UntilIdle();
            return;
        }

        // The server has to be back before the game starts and signs in.
        if (interruption == Interruption.Kill)
            Session.RestartServer();
        if (ClientErrorManager.FatalErrorActive)
            ClientErrorManager.OnConfirmQuit();
        StartGame();
    }

    private void PutOilOnTheStall() => Stored(player =>
    {
        var offer = player.State<RotatingStore>().Products[0];
        (offer.Key, offer.Quantity, offer.CurrencyType, offer.Price, offer.Bought) = (Oil, 1, Consumables.Types.HARD_CURRENCY, 25, false);
        return offer;
    });

    private static Wealth ShownWealth() => new(Stat.TotalPremiumCurrency, Stat.SoftCurrency, Get<InventoryManager>().GetQuantity(Oil));

    /// <summary>
    /// A player who never had oil or never paid has no such entry, which counts as 0.
    /// </summary>
    private Wealth StoredWealth() => Stored(player => new Wealth(
        player.Stat.TotalPremiumCurrency,
        player.Stat.SoftCurrency,
        player.Inventory.Recipes.Find(item => item.ID == Oil)?.Quantity ?? 0,
        player.Call.Store.Find<PaidOrders>(player.User.Zorvex!.Id)?.Orders.Count ?? 0));

    /// <param name="Payments">In real money, as the publisher counts them.</param>
    public readonly record struct Wealth(int Gems = 0, int Coins = 0, int Oil = 0, int Payments = 0)
    {
        public static Wealth operator +(Wealth a, Wealth b) => new(a.Gems + b.Gems, a.Coins + b.Coins, a.Oil + b.Oil, a.Payments + b.Payments);
    }
}
