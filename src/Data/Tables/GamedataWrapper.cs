/*
 * Gathers the game data into one object with a property for each table, which Json.NET fills by
 * key. Each table starts as an empty wrapper, so code can search it without a null check even when
 * its key is absent. The tables are init-only; SettingsLocalization alone is set afterwards, can
 * be null and is skipped by the serializer. Callers pick a table here and use the lookups of its
 * wrapper. Rows refer to other tables by id, so following a reference takes a second lookup.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>All tables of the game data. A table that the document leaves out is empty.</summary>
public sealed class GamedataWrapper
{
    /// <summary>
    /// The string is the contract with the data. By default Json.NET skips keys it doesn't know, so
    /// a misspelt one here raises no error and just leaves the table empty.
    /// </summary>
    [JsonProperty("playerexperience")] public PlayerExperienceWrapper PlayerExperience { get; init; } = new();
    [JsonProperty("mercenaries")] public MercenaryWrapper Mercenaries { get; init; } = new();
    [JsonProperty("mercinventory")] public MercInventoryWrapper MercInventory { get; init; } = new();
    [JsonProperty("castletalents")] public CastleTalentWrapper CastleTalents { get; init; } = new();
    [JsonProperty("attacktalents")] public AttackTalentWrapper AttackTalents { get; init; } = new();
    [JsonProperty("castlesections")] public CastleSectionWrapper CastleSections { get; init; } = new();
    /// <summary>
    /// The key is shorter than the property's name. Renaming the property doesn't affect reading,
    /// changing the key does.
    /// </summary>
    [JsonProperty("talentslots")] public CastleTalentSlotsDataWrapper CastleTalentSlots { get; init; } = new();
    [JsonProperty("castlesiegerankings")] public CastleSiegeRankingsDataWrapper CastleSiegeRankings { get; init; } = new();
    [JsonProperty("might")] public MightWrapper Might { get; init; } = new();
    [JsonProperty("statgrowth")] public StatGrowthWrapper StatGrowth { get; init; } = new();
    [JsonProperty("interactables")] public InteractableWrapper Interactables { get; init; } = new();
    /// <summary>
    /// A separate table from CastleTalentSlots, with a wrapper type of its own; the keys differ
    /// only by the prefix.
    /// </summary>
    [JsonProperty("simtalentslots")] public SimTalentSlotWrapper SimCastleTalentSlots { get; init; } = new();
    [JsonProperty("simcastletalents")] public SimCastleTalentWrapper SimCastleTalents { get; init; } = new();
    [JsonProperty("simcastlelevel")] public CastleLevelWrapper SimCastleLevels { get; init; } = new();
    [JsonProperty("mercenaryconfig")] public MercenaryConfigWrapper MercenaryConfigs { get; init; } = new();
    [JsonProperty("evolution")] public EvolutionDataWrapper Evolution { get; init; } = new();
    [JsonProperty("rarity")] public RarityDataWrapper Rarity { get; init; } = new();
    [JsonProperty("propertyeffects")] public PropertyEffectWrapper PropertyEffects { get; init; } = new();
    [JsonProperty("combos")] public ComboWrapper Combos { get; init; } = new();
    [JsonProperty("summon")] public SummonWrapper Summons { get; init; } = new();
    [JsonProperty("statuseffecttypes")] public StatusEffectTypeWrapper StatusEffectTypes { get; init; } = new();
    [JsonProperty("skills")] public SkillWrapper Skills { get; init; } = new();
    [JsonProperty("skillpath")] public SkillPathWrapper SkillPath { get; init; } = new();
    [JsonProperty("skilllogic")] public SkillLogicWrapper SkillLogic { get; init; } = new();
    [JsonProperty("skillpatterns")] public SkillPatternWrapper SkillPatterns { get; init; } = new();
    [JsonProperty("districts")] public DistrictWrapper Districts { get; init; } = new();
    [JsonProperty("districtslots")] public DistrictSlotDataWrapper DistrictSlots { get; init; } = new();
    [JsonProperty("playfields")] public PlayfieldWrapper Playfields { get; init; } = new();
    [JsonProperty("dungeons")] public DungeonWrapper Dungeons { get; init; } = new();
    [JsonProperty("weapons")] public WeaponWrapper Weapons { get; init; } = new();
    [JsonProperty("weaponenchantments")] public WeaponEnchantmentsWrapper WeaponEnchantments { get; init; } = new();
    [JsonProperty("enchantmentscrolls")] public EnchantmentScrollsWrapper EnchantmentScrolls { get; init; } = new();
    [JsonProperty("chance")] public ChanceWrapper Chances { get; init; } = new();
    [JsonProperty("chapters")] public CampaignChaptersWrapper CampaignChapters { get; init; } = new();
    [JsonProperty("levels")] public ChapterLevelsWrapper ChapterLevels { get; init; } = new();
    [JsonProperty("gamestats")] public GameStatsWrapper GameStats { get; init; } = new();
    [JsonProperty("constant")] public ConstantWrapper Constants { get; init; } = new();
    /// <summary>
    /// The first of three price tables in hard currency, followed by supplies and time. Their rows
    /// pair an amount with HCExchange.
    /// </summary>
    [JsonProperty("softcurrencyexchangerate")] public SoftCurrencyExchangeRateWrapper SoftCurrencyExchangeRate { get; init; } = new();
    [JsonProperty("suppliesexchangerate")] public SuppliesExchangeRateWrapper SuppliesExchangeRate { get; init; } = new();
    [JsonProperty("timeexchangerate")] public TimeExchangeRateWrapper TimeExchangeRate { get; init; } = new();
    /// <summary>
    /// Besides the primary key, FindByProductId searches this table by product id.
    /// </summary>
    [JsonProperty("catalog")] public CatalogWrapper Catalog { get; init; } = new();
    [JsonProperty("telemetry")] public TelemetryWrapper Telemetry { get; init; } = new();
    [JsonProperty("fte")] public FTEWrapper FTE { get; init; } = new();
    /// <summary>
    /// A flat table with the lines of different dialogues side by side; GetDialogueSequence picks
    /// out and orders those of one id.
    /// </summary>
    [JsonProperty("dialogues")] public DialogueWrapper Dialogues { get; init; } = new();
    [JsonProperty("items")] public ItemsWrapper Items { get; init; } = new();
    [JsonProperty("itemtypes")] public ItemTypesWrapper ItemTypes { get; init; } = new();
    /// <summary>
    /// Holds quests as well as plain achievements. GetAllAchievements returns both, GetAchievements
    /// only rows without a reset frequency.
    /// </summary>
    [JsonProperty("achievements")] public AchievementsWrapper Achievements { get; init; } = new();
    [JsonProperty("localization")] public LocalizationWrapper Localization { get; init; } = new();
    /// <summary>
    /// Has the same wrapper type as Localization but is filled from its own key, so the compiler
    /// won't notice if the two are mixed up.
    /// </summary>
    [JsonProperty("guildlocations")] public LocalizationWrapper GuildLocations { get; init; } = new();
    [JsonProperty("districtprogression")] public DistrictProgressionWrapper DistrictProgression { get; init; } = new();
    [JsonProperty("districtstatresearch")] public ResearchStatWrapper ResearchStat { get; init; } = new();
    [JsonProperty("talismans")] public TalismanWrapper Talismans { get; init; } = new();
    [JsonProperty("talismansets")] public TalismanSetWrapper TalismanSets { get; init; } = new();
    [JsonProperty("talismanlevels")] public TalismanLevelWrapper TalismanLevels { get; init; } = new();
    [JsonProperty("talismansecondary")] public TalismanSecondaryWrapper TalismanSecondary { get; init; } = new();
    [JsonProperty("talismanrarity")] public TalismanRarityDataWrapper TalismanRarityData { get; init; } = new();
    [JsonProperty("bossskills")] public BossSkillWrapper BossSkills { get; init; } = new();
    /// <summary>
    /// Easily confused with the next table: this key holds the calendars and their upgrade links,
    /// while "dailyrewardcalendar" holds the single days.
    /// </summary>
    [JsonProperty("dailyrewardsetup")] public DailyLoginCalendarDataWrapper DailyLoginCalendarData { get; init; } = new();
    /// <summary>
    /// Each row names its calendar in CalendarId, so the days of a calendar are found by that
    /// column and not by the row's Id.
    /// </summary>
    [JsonProperty("dailyrewardcalendar")] public DailyLoginRewardsDataWrapper DailyLoginRewards { get; init; } = new();
    /// <summary>
    /// Rows should ascend by required days, because the lookups for the next bonus return the first
    /// match. With rows 14, 7 and a count of 5, the answer would be 14.
    /// </summary>
    [JsonProperty("loginbonus")] public LoginBonusRewardsDataWrapper LoginBonusRewards { get; init; } = new();
    /// <summary>
    /// Written in mixed case, unlike most keys here. The integer key of its rows is the slot count
    /// after the expansion.
    /// </summary>
    [JsonProperty("RotatingStoreUnlockCosts")] public RotatingStoreUnlockCostsDataWrapper RotatingStoreUnlockCosts { get; init; } = new();
    [JsonProperty("featureunlock")] public FeatureUnlockWrapper FeatureUnlock { get; init; } = new();
    [JsonProperty("SmokeTest")] public SmokeTestDataWrapper SmokeTest { get; init; } = new();
    [JsonProperty("castleperks")] public CastlePerkWrapper CastlePerk { get; init; } = new();
    [JsonProperty("ftuevideosequence")] public FtueVideoSequenceWrapper FtueVideoSequence { get; init; } = new();
    [JsonProperty("tooltips")] public TooltipDataWrapper TooltipData { get; init; } = new();
    [JsonProperty("sidebardata")] public SideBarDataWrapper SideBarData { get; init; } = new();
    /// <summary>
    /// The first of five contest tables. This one says what a contest is; the others hold its point
    /// rules, milestones, rewards and the hooks that the rules refer to.
    /// </summary>
    [JsonProperty("questeventinfo")] public QuestEventInfoWrapper QuestEventInfo { get; init; } = new();
    /// <summary>
    /// Joins contests and hooks: a row carries the contest's id, a hook's id and a point override,
    /// so a contest can have several rules.
    /// </summary>
    [JsonProperty("questeventsetup")] public QuestEventSetupWrapper QuestEventSetup { get; init; } = new();
    [JsonProperty("questeventmilestones")] public QuestEventMilestonesWrapper QuestEventMilestones { get; init; } = new();
    [JsonProperty("questeventpayout")] public QuestEventPayoutWrapper QuestEventPayouts { get; init; } = new();
    [JsonProperty("questeventhooks")] public QuestEventHookWrapper QuestEventHooks { get; init; } = new();
    [JsonProperty("supportmercenaries")] public SupportMercenaryWrapper SupportMercenary { get; init; } = new();
    [JsonProperty("pitofdespair")] public PitOfDespairWrapper PitOfDespairs { get; init; } = new();
    [JsonProperty("pitofdespairpayout")] public PitOfDespairPayoutWrapper PitOfDespairPayout { get; init; } = new();
    [JsonProperty("pitofdespairhelp")] public PitOfDespairHelpWrapper PitOfDespairHelp { get; init; } = new();

    /// <summary>The texts of the player's language, which come in a document of their own.</summary>
    [JsonIgnore] public LocalizationWrapper? SettingsLocalization { get; set; }

    /// <summary>
    /// The first of seven coliseum tables. Bonuses, restrictions, milestones and payouts are kept
    /// outside the coliseum's own row.
    /// </summary>
    [JsonProperty("coliseuminfo")] public ColiseumWrapper Coliseums { get; init; } = new();
    [JsonProperty("coliseumrestriction")] public ColiseumRestrictionWrapper ColiseumRestrictions { get; init; } = new();
    [JsonProperty("coliseumbonus")] public ColiseumBonusWrapper ColiseumBonus { get; init; } = new();
    /// <summary>
    /// Must be in ascending order of streak, since the last row serves as the maximum. With rows 1
    /// to 5, a streak of 8 is looked up as 5.
    /// </summary>
    [JsonProperty("coliseumwinstreakmodifier")] public ColiseumStreakModifierWrapper ColiseumStreakModifier { get; init; } = new();
    /// <summary>
    /// Rows describe how heroes of an evolution rest, not single coliseums.
    /// </summary>
    [JsonProperty("coliseumsettings")] public ColiseumSettingsWrapper ColiseumSettings { get; init; } = new();
    [JsonProperty("coliseummilestones")] public ColiseumMilestonesWrapper ColiseumMilestones { get; init; } = new();
    /// <summary>
    /// Mixes rank bands and percentile bands in one table, so a search has to check RankType as
    /// well as the coliseum's id.
    /// </summary>
    [JsonProperty("coliseumpayout")] public ColiseumPayoutWrapper ColiseumPayouts { get; init; } = new();
    /// <summary>
    /// Describes the events themselves; their days and streak rewards follow in two tables of their
    /// own.
    /// </summary>
    [JsonProperty("dailychallengeeventinfo")] public DailyChallengeEventInfoWrapper DailyChallengeEventInfo { get; init; } = new();
    /// <summary>
    /// Rows of one event share its id, so a lookup for a single row isn't enough; GetEventSetups
    /// returns the days in order.
    /// </summary>
    [JsonProperty("dailychallengeeventsetup")] public DailyChallengeEventSetupWrapper DailyChallengeEventSetup { get; init; } = new();
    [JsonProperty("dailychallengeeventstreakrewards")] public DailyChallengeEventStreakRewardsWrapper DailyChallengeEventStreakRewards { get; init; } = new();
    [JsonProperty("mercenaryfiltertypes")] public MercenaryFilterTypeWrapper MercenaryFilterType { get; init; } = new();
    [JsonProperty("mercenaryfilters")] public MercenaryFilterWrapper MercenaryFilter { get; init; } = new();
    [JsonProperty("mercenarysorting")] public MercenarySortWrapper MercenarySort { get; init; } = new();
    [JsonProperty("helpcategories")] public GameHelpCategoryWrapper GameHelpCategories { get; init; } = new();
    [JsonProperty("helpsections")] public GameHelpSectionWrapper GameHelpSections { get; init; } = new();
    [JsonProperty("helpentries")] public GameHelpEntryWrapper GameHelpEntries { get; init; } = new();
    [JsonProperty("helpitems")] public GameHelpItemWrapper GameHelpItems { get; init; } = new();
    [JsonProperty("revivepotions")] public RevivePotionWrapper RevivePotions { get; init; } = new();
    [JsonProperty("modifiers")] public ModifierWrapper Modifiers { get; init; } = new();
    /// <summary>
    /// Rows hold a duration and the id of a modifier. To learn what a consumable does, find its row
    /// here, then look up its ModifierId in Modifiers.
    /// </summary>
    [JsonProperty("consumableboosts")] public ConsumableModifiersDataWrapper ConsumableModifiers { get; init; } = new();
}
