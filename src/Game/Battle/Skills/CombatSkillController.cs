/*
 * Builds a unit's skills from game data and connects them to its simulation agent. GamedataInit
 * comes first: it copies the templates and fills skills and skillsById. SimInit then registers the
 * loadout's skills and effect controllers by event, gives used skills their animation slots and
 * loads an intro or death scene where one is wanted. Unbind drops these bindings but keeps the
 * loadout's copies, so SimInit can run again without another GamedataInit.
 */
using System.Globalization;
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

/// <summary>Loads the skill templates of a unit and binds them to its agent and its animation states.</summary>
public sealed partial class CombatSkillController : Component
{
    /// <summary>
    /// AssignSlot indexes CombatActorAnimator.SkillSlotStates with each slot below this number, so
    /// that array needs at least as many entries.
    /// </summary>
    public const int MaxSkillAnimCount = 3;
    public const string INTRO_SKILL_ID = "pf_skl_intro";
    public const string INTRO_SPECIAL_SKILL_ID = "pf_skl_intro_special";
    public const string DEATH_SKILL_ID = "pf_skl_bossdeath";

    private readonly List<CombatSkill> skills = [];
    /// <summary>
    /// The key is the skill's game data id, whereas the skill's object is named after its asset.
    /// </summary>
    private readonly Dictionary<string, CombatSkill> skillsById = [];
    private MercenaryData? mercData;
    private bool preloadsSkills;
    private CombatSkill? introSkill;
    private CombatSkill? deathSkill;

    /// <summary>The used skills in loadout order.</summary>
    public List<SimSkillData> SkillDatas { get; private set; } = [];

    public SimSkillData? BasicAttackSkillData { get; private set; }
    public CombatActor? Actor { get; private set; }
    public CombatSkill? LastSkillUsed { get; private set; }

    /// <summary>A unit's skill ids; an awakened hero also knows those of its first form.</summary>
    public static IEnumerable<string> GetSkillIds(MercenaryData data) =>
        data.SkillIDs.Concat((data.IsAwakened ? CurrentBattle.Gamedata.Mercenaries.FindByPK(data.AwakenFrom)?.SkillIDs : null) ?? []);

    /// <summary>
    /// Gives null, after a log entry, when the asset is missing or is not a SceneObject, so callers
    /// must allow for a skill that does not load.
    /// </summary>
    public static SceneObject? LoadSkill(string id, Transform? parent)
    {
        string path = "Skills_Bundle/" + id + AssetId.TemplateExtension;
        if (AssetManager.Instance?.LoadAsset(path, AssetManager.AssetStorage.TEMPORARY) is not SceneObject template)
        {
            LogManager.Log("LoadSkill couldn't load prefab " + path);
            return null;
        }
        var skill = template.Copy(parent?.Object);
        skill.Name = id;
        return skill;
    }

    /// <summary>
    /// Destroys the copies of an earlier call, then loads the basic skills, the used ones if
    /// usesSkills is set, and the overdrive skills for a boss, in that order.
    /// </summary>
    public void GamedataInit(MercenaryData mercData, bool preloadSkills, bool usesSkills, bool isBoss)
    {
        (this.mercData, preloadsSkills) = (mercData, preloadSkills);
        skills.ForEach(skill => skill.Object.Destroy());
        skills.Clear();
        skillsById.Clear();
        foreach (string id in mercData.BasicSkillIDs.Concat(usesSkills ? GetSkillIds(mercData) : []).Concat(isBoss ? GetOverdriveSkillIds() : []))
            AddSkill(id);
        PreloadAssets();
    }

    /// <summary>Loads the effects and moves of the unit's skills that are not in the asset cache.</summary>
    public void PreloadAssets()
    {
        foreach (var skill in skillsById.Values)
            skill.PreloadEffects();
        if (mercData != null)
            PreloadMoves(mercData, preloadsSkills);
    }

    /// <summary>Loads the skills of a hero in a menu.</summary>
    public List<CombatSkill> FrontEndInit(MercenaryData data)
    {
        GamedataInit(data, preloadSkills: false, usesSkills: true, isBoss: false);
        return skills;
    }

    public void PreloadMoves(MercenaryData mercData, bool preloadSkills)
    {
        // Without preloadSkills, only moves of skills whose IsSkill is false are loaded, such as
        // basic attacks.
        foreach (var skill in skillsById.Values.Where(skill => preloadSkills || !skill.IsSkill))
            foreach (var move in skill.MoveSet.Where(move => !move.FrontEndOnly))
                move.LoadToSelected(mercData);
    }

    public void SimInit(CombatActor actor, SimAgentMercenary agentMerc, Action<CombatActor, CombatMove>? bossCallback)
    {
        // Must come before Actor changes, because it unregisters the persistent targets from the
        // former actor's EventReceiver.
        Unbind();
        Actor = actor;
        // A new list, rather than a cleared one, leaves a list handed out earlier unchanged.
        SkillDatas = [];
        var registers = agentMerc.MercRegisters!;
        BindLoadout(registers.SkillLoadout);

        bool hasScenes = registers.IsBossLike() || registers.AIType == AITypes.ALLY_SUPPORT;
        // DontPlayIntro wins even over ForceLoadIntro, but does not affect the death scene below.
        // Without a room or boss data, nothing blocks the intro.
        if ((hasScenes || actor.AnimControl is { ForceLoadIntro: true }) && CurrentBattle.Room?.RoomData.Boss is not { DontPlayIntro: true })
            LoadIntroSkill();
        if (hasScenes || actor.AnimControl is { ForceLoadOutro: true })
            LoadDeathSkill(mercData is { CustomDeath: not "" and var custom } ? custom : DEATH_SKILL_ID, bossCallback);
    }

    /// <summary>Undoes <see cref="SimInit"/>, so that a pooled unit starts its next life clean.</summary>
    public void Unbind()
    {
        ForgetEvents();
        skills.ForEach(skill => skill.Unbind());
        foreach (var sceneSkill in (CombatSkill?[])[introSkill, deathSkill])
        {
            sceneSkill?.Unbind();
            // Scene skills are destroyed because SimInit loads new copies of them; the loadout's
            // skills stay for the next binding.
            sceneSkill?.Object.Destroy();
        }
        introSkill = deathSkill = LastSkillUsed = null;
    }

    /// <summary>
    /// If the template does not load, deathSkill stays null and nothing is registered for
    /// BOSS_DEATH.
    /// </summary>
    public void LoadDeathSkill(string deathSkillID, Action<CombatActor, CombatMove>? bossCallback)
    {
        deathSkill = LoadSceneSkill(deathSkillID, isDeathSkill: true);
        if (deathSkill == null)
            return;
        deathSkill.SetBossDeathCallback(bossCallback);
        skillsByEvent.Add(SimEventTypes.BOSS_DEATH, deathSkill);
    }

    public void SetupEC(CombatEC ec)
    {
        // The controller's Index is compared only when an event arrives, so registration does not
        // depend on it being set yet.
        ecsToStart.Add(ec.ActivationCondition, ec);
        ecsToStop.Add(ec.DeactivationCondition, ec);
    }

    protected override void OnDestroy()
    {
        Unbind();
        skills.ForEach(skill => skill.Object.Destroy());
    }

    /// <summary>
    /// The ids are split at commas without trimming, so "a,b" gives two ids but "a, b" gives a
    /// second one that starts with a blank. A missing or empty constant gives none.
    /// </summary>
    private static string[] GetOverdriveSkillIds() =>
        CurrentBattle.Gamedata.Constants.GetStringConstant("boss_overdrive_skills", null) is { Length: > 0 } ids ? ids.Split(',') : [];

    private void AddSkill(string id)
    {
        // Passive skills have no template.
        if (CurrentBattle.Gamedata.Skills.FindByPK(id) is not { AssetName: not "" } data
            || LoadSkill(data.AssetName, Transform)?.Get<CombatSkill>() is not { } skill)
            return;
        // Starts with one target for each cast; GetAvailableTarget adds another when all are
        // reserved.
        skill.CreateSkillTargets(data.CastCount);
        skills.Add(skill);
        // If an id occurs twice, both copies stay in skills, but lookups by id find the first.
        skillsById.TryAdd(id, skill);
    }

    private void BindLoadout(SimSkillController loadout)
    {
        var slotsByMove = new Dictionary<string, int>();
        int nextSlot = 0;
        foreach (var (id, instance) in loadout.AllSkills)
        {
            var data = instance.Data;
            bool isUsed = data.Activation == SimSkillData.ActivationTypes.USE;
            if (isUsed)
            {
                // Added before the template lookup: if A, P and B are used skills and P has no
                // template, all three are listed, but only A and B take slots, 0 and 1.
                SkillDatas.Add(data);
            }
            else if (data.Activation == SimSkillData.ActivationTypes.ATTACK)
            {
                BasicAttackSkillData = data;
                Actor!.AnimControl?.SetCombo(data);
            }
            if (!skillsById.TryGetValue(id, out var skill))
                continue;

            // The suffix must be known before Init, which uses it to find the animator behaviours
            // of the skill's moves.
            string suffix = isUsed ? AssignSlot(skill, nextSlot++, slotsByMove) : "";
            skillsByEvent.Add(skill.ActivationConditionSet, skill);
            skill.ECSet.ForEach(SetupEC);
            skill.Init(Actor!, Actor!.EventReceiver, suffix, isDeathSkill: false);
        }
    }

    /// <summary>The first three used skills put their clips into the animation slots; a later one shares the slot of one with the same move.</summary>
    /// <returns>The suffix of the skill's animation states.</returns>
    private string AssignSlot(CombatSkill skill, int slot, Dictionary<string, int> slotsByMove)
    {
        var move = skill.GetMove();
        // A skill without a selected move goes by its object name, so copies of one asset can
        // still share a slot.
        string moveId = move?.Object.Name ?? skill.Object.Name;
        if (slot < MaxSkillAnimCount)
        {
            Actor!.AnimControl?.ReplaceClip(move?.targetAnim, CombatActorAnimator.SkillSlotStates[slot]);
            slotsByMove[moveId] = slot;
        }
        // A fourth skill with the same move as slot 1 gets AnimIndexOverride 1, so CombatSkill.Run
        // plays the state that ends in 1. Without a match the flag is false, and Run uses the
        // event's skillIndex.
        skill.UseAnimIndexOverrive = slotsByMove.TryGetValue(moveId, out int animationSlot);
        skill.AnimIndexOverride = animationSlot;
        // Effect controllers keep the skill's own slot, even when its animation is shared, because
        // Run compares Index with the event's index.
        foreach (var ec in skill.ECSet)
            ec.Index = slot;
        return slot.ToString(CultureInfo.InvariantCulture);
    }

    private void LoadIntroSkill()
    {
        bool isSpecial = CurrentBattle.Dungeon?.IsBossIntroSpecial(mercData?.Group ?? "") == true;
        // A custom intro takes precedence over the special one, and that over the usual one.
        string id = mercData is { CustomIntro: not "" and var custom } ? custom : isSpecial ? INTRO_SPECIAL_SKILL_ID : INTRO_SKILL_ID;
        // Not added to skillsByEvent, so RunSkill does not play the intro; only its effect
        // controllers are registered for events.
        introSkill = LoadSceneSkill(id, isDeathSkill: false);
    }

    private CombatSkill? LoadSceneSkill(string id, bool isDeathSkill)
    {
        var skill = LoadSkill(id, Transform)?.Get<CombatSkill>();
        skill?.Init(Actor!, Actor!.EventReceiver, suffix: "", isDeathSkill);
        skill?.ECSet.ForEach(SetupEC);
        return skill;
    }
}
