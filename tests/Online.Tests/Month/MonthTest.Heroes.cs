/*
 * Gives the scripted player his steps for heroes, talismans, items, the store and the mailbox.
 * Each step passes its work to Step, which snapshots the managers afterwards and compares them
 * with a fresh sign-in. Steps that spend something test the price against the client's own
 * balances first, and skip the call when it can't be paid. RaiseParty draws on Spares for the
 * heroes it uses up, so what FormStrongestParty puts in the party is protected from being
 * consumed.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Managers;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Tests.Month;

// Heroes, talismans, items, the store and the mailbox. A step does what the player can afford, which may be nothing.
public abstract partial class MonthTest
{
    /// <summary>
    /// The managers are looked up at each use, because the sign-in at the end of every step
    /// replaces them. A manager kept in a field would show the state from before.
    /// </summary>
    protected static MercenaryManager Heroes => Get<MercenaryManager>();
    protected static TalismanManager Talismans => Get<TalismanManager>();
    protected static InventoryManager Items => Get<InventoryManager>();
    protected static IStoreManager Store => Get<IStoreManager>();
    protected static List<UserMercenary> Party => Heroes.GetUserMercenariesById(Get<PartyManager>().MainParty);

    /// <summary>The heroes that may be used up, idols first.</summary>
    private static List<UserMercenary> Spares =>
    [
        .. Heroes.UserMercenaries.Mercenaries!.Except(Party)
            .Where(hero => !hero.Locked && !hero.CastleEquipped)
            .OrderByDescending(hero => hero.GetGameData()!.IsIdol),
    ];

    protected void ClaimMail() => Step("claim the mail", () =>
    {
        var mail = Get<GiftsNewsManager>();
        Call<GetGiftsAndNewsResponse>(mail.GetGiftsAndNews);
        // The loop runs over a copy, so it stays valid if a claim takes the gift out of MailGifts.
        foreach (var gift in mail.MailGifts.ToList())
            Call<ClaimGiftResponse>(done => mail.ClaimGift(gift, done));
    });

    protected void Summon() => Step("summon", () =>
    {
        foreach (string id in Store.GetGachaProducts().Select(owned => owned.Product!.ID))
        {
            // The product is looked up again in each round, so CanBuy judges the count and balance
            // left by the purchase before. The loop ends when the product is gone or CanBuy
            // refuses it.
            while (Store.GetProductById(id) is { } lamp && CanBuy(lamp))
                Call<ProductDropWrapper>(done => Store.BuyProduct(lamp, done));
        }
    });

    protected void Buy(string productId) => Step("buy " + productId, () =>
    {
        // An unknown product or one he can't buy leaves the step without a purchase, and that is
        // no failure.
        if (Store.GetProductById(productId) is { } offer && CanBuy(offer))
            Call<ProductDropWrapper>(done => Store.Buy(productId, offer.Product!.Category, done));
    });

    protected void BuyAtTheStall() => Step("buy at the stall", () =>
    {
        Call(done => Store.GetUserStore(done));
        // Only the first ProductLimit offers are considered, even if the list is longer.
        var offers = Store.GetRotatingStoreProducts().Take(Store.GetRotatingStore()!.ProductLimit);
        // Takes the first unbought offer that he can pay, so one step buys at most one thing.
        if (offers.FirstOrDefault(offer => !offer.Bought && offer.Price <= Stat.GetCurrency(offer.CurrencyType)) is { } offer)
            Call<ProductDropWrapper>(done => Store.Buy(offer.UID, ProductCategories.ROTATING, done));
    });

    protected void SellOddments() => Step("sell oddments", () =>
    {
        // Each item is sold with its whole quantity in a single call.
        foreach (var item in Items.GetItemsOfCategory(InventoryCategory.TALISMAN).Where(item => item.CanBeSold()))
            Call(done => Items.SellItem(item.GetID(), item.GetQuantity(), done));
    });

    /// <summary>Evolves the party's heroes who are ready, and feeds the idols to the others.</summary>
    protected void RaiseParty() => Step("raise the party", () => Party.ForEach(hero =>
    {
        // The level decides which call applies: below the stage's MaxLevel only enhancing can
        // succeed, from there on only evolving. With a MaxLevel of 20, a hero at 18 is fed idols
        // until he reaches 20 and then evolves, after which the new stage's limit counts. The loop
        // ends when both return false.
        while (EvolveIfPossible(hero) || EnhanceIfPossible(hero))
        {
        }
    }));

    /// <summary>Promotes, awakens and enchants the party's heroes.</summary>
    protected void RefineParty() => Step("refine the party", () => Party.ForEach(hero =>
    {
        // The price stands in the row of the rarity to be reached: a hero of rarity 3 pays the
        // PromotionCost of row 4. MaxRarity is tested first, so that no row beyond it is looked
        // up.
        if (hero.Rarity < hero.GetGameData()!.MaxRarity && GameCurrency.UserCanBuy(Tables.Rarity.FindByPK(hero.Rarity + 1)!.PromotionCost))
            Call<UserMercenary>(done => Heroes.PromoteMercenary(hero.ID, done));
        // Each required item must be held in full. TrueForAll also accepts an empty list, so a
        // hero without required items depends on AwakenTo alone.
        if (hero.GetGameData()!.AwakenTo != "" && hero.GetAwakeningRequiredItems().TrueForAll(item => Items.GetQuantity(item.Key) >= item.GetValue()))
            Call<UserMercenary>(done => Heroes.AwakenMercenary(hero.ID, done));
        // Uses the first scroll whose ApplyCost the soft currency covers, at most one for each
        // hero in a step.
        if (Items.GetScrollItems().Find(scroll => Tables.EnchantmentScrolls.FindByPK(scroll.ID)!.ApplyCost <= Stat.SoftCurrency) is { } scroll)
            Call<UserMercenary>(done => Heroes.EnchantWeapon(hero.ID, scroll.ID, done));
    }));

    /// <summary>Fills the party's empty slots, and tries to upgrade each talisman that it puts on.</summary>
    protected void EquipParty() => Step("equip the party", () =>
    {
        foreach (var talisman in Talismans.GetAllTalismans().Where(talisman => talisman.EquippedOn == ""))
        {
            int slot = talisman.GetGameData()!.SlotNumber;
            // Slots count from 1 and the list from 0, so slot 3 is read at index 2. A list too
            // short for the slot gives null, which counts as empty. Party is read anew for each
            // talisman, so a slot filled a moment ago is no longer free.
            if (Party.Find(hero => string.IsNullOrEmpty(hero.EquippedTalismans.ElementAtOrDefault(slot - 1))) is not { } wearer)
                continue;
            Call<EquipTalismanResponse>(done => Talismans.EquipTalisman(talisman.Id, wearer.ID, done));
            // A cost of zero or below leads to no upgrade, and neither does one above the balance.
            if (Tables.TalismanLevels.FindByPK(talisman.Level)!.GetUpgradeCost(talisman.Evo) is > 0 and var price && price <= Stat.SoftCurrency)
                Call<Talisman>(done => Talismans.LevelUpTalisman(talisman.Id, done));
        }
    });

    protected void FormStrongestParty() => Step("form the strongest party", () =>
    {
        var fighters = Heroes.UserMercenaries.Mercenaries!.Where(hero => !hero.GetGameData()!.IsIdol);
        // The sorting must come before DistinctBy, which keeps the first hero of each group and so
        // the strongest. Mights of 90 and 80 in one group, then 70 and 60 in two others, put 90,
        // 70 and 60 into slots 0, 1 and 2.
        foreach (var (slot, hero) in fighters.OrderByDescending(GetMight).DistinctBy(hero => hero.GetGameData()!.Group).Take(3).Index())
            Get<PartyManager>().ReplaceMercenaryMainPartySlot(slot, hero.ID);
        // The replacements above are made slot by slot without a callback; this call passes on the
        // finished parties once.
        Call(done => Get<PartyManager>().UpdateServerParties(done));
    });

    private static int GetMight(UserMercenary hero) => MightUtility.GetMight(hero, Talismans.GetTalismansByIds(hero.EquippedTalismans));

    /// <summary>
    /// An offer without a product is refused. With a RestrictionQuantity of 3, a PurchasedCount of
    /// 2 still passes and 3 doesn't; ProductLimitType.NONE skips the count. The price is tested for
    /// one piece.
    /// </summary>
    private static bool CanBuy(UserProduct offer) =>
        offer.Product is { } product
        && Store.IsProductPurchasable(product.ID, out _)
        && (product.RestrictionType == ProductLimitType.NONE || offer.PurchasedCount < product.RestrictionQuantity)
        && product.UserCanBuy(1);

    [Snapshot]
    private static object HeroesAndParty() => new { Heroes.UserMercenaries, Get<PartyManager>().UserParties, talismans = Talismans.GetAllTalismans() };

    /// <summary>
    /// Sorted by ID, since snapshots are compared as text and another order would count as a
    /// difference.
    /// </summary>
    [Snapshot]
    private static object Inventory() => Items.Inventory!.Recipes.OrderBy(item => item.ID);

    /// <summary>Limits and the stall change with the clock, so only the tokens must agree without a new fetch.</summary>
    [Snapshot]
    private static object StoreTokens() => Store.GetProducts().ToDictionary(offer => offer.Product!.ID, offer => offer.Tokens);

    private bool EvolveIfPossible(UserMercenary hero)
    {
        var stage = Tables.Evolution.FindByPK(hero.EvoId)!;
        if (hero.Level < stage.MaxLevel || Tables.Evolution.FindByPK(stage.NextId) is not { } next || !GameCurrency.UserCanBuy(next.RequiredItems))
            return false;
        // Spares lists the idols first, so TakeLast uses up other heroes before them and leaves
        // the idols for enhancing. If an idol and two others qualify and two are needed, the idol
        // stays.
        var materials = Spares.Where(spare => spare.GetEvoLevel() >= next.RequiredMercenaryEvolution).TakeLast(next.RequiredMercenaryNumber).ToList();
        // TakeLast returns fewer when there aren't enough, and then no call is made. RaiseParty
        // goes on only if the answer is this same hero.
        return materials.Count == next.RequiredMercenaryNumber
            && Call<UserMercenary>(done => Heroes.EvolveMercenary(hero.ID, materials.ConvertAll(spare => spare.ID), done)) == hero;
    }

    /// <summary>
    /// Feeds one idol at a time, so the level is checked again before the next. The cost comes from
    /// the idol's own evolution stage, not from the hero's.
    /// </summary>
    private bool EnhanceIfPossible(UserMercenary hero) =>
        hero.Level < Tables.Evolution.FindByPK(hero.EvoId)!.MaxLevel
        && Spares.Find(spare => spare.GetGameData()!.IsIdol) is { } idol
        && Tables.Evolution.FindByPK(idol.EvoId)!.SacrificeCost <= Stat.SoftCurrency
        && Call<UserMercenary>(done => Heroes.EnhanceMercenary(hero.ID, [idol.ID], done)) == hero;
}
