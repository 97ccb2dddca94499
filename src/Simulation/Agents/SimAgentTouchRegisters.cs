namespace Brask.Simulation;

/// <summary>
/// The state of an object to touch or to break. A trigger tells the room, may open loot and may use the object up.
/// </summary>
public sealed partial class SimAgentTouchRegisters : SimMercAgentRegisters
{
    public const string READY_TIME_CONST = "combat_interact_ready_time";

    private const int Unlimited = -1;
    private const int DefaultReadyMs = 1000;
    private const int MsBetweenTriggers = 6000;
    private const int TicksUntilDestroyed = 150;

    public int InteractableType;

    /// <summary>Touched by heroes; otherwise attacked like an enemy.</summary>
    public bool CanTouch;

    /// <summary>The object dies when its triggers are used up.</summary>
    public bool CanDestroy;

    /// <summary>Triggers left; -1 for no limit.</summary>
    public int TriggerCount;

    /// <summary>When the last trigger was used, or when the object died.</summary>
    public int TriggerFrame;

    public bool HasLoot;
    public int LootIndex;
    public bool LeaderOnly;
    public bool CanAutoTarget;
    public FInt size;

    /// <summary>Ticks until the object can be triggered.</summary>
    public int ReadyFrame;

    public SimAgentTouchRegisters(SimSystem sim, int x, int y, FIntVector2 orientation) : base(sim, x, y, orientation)
    {
        int readyMs = sim.GameDataProvider.GetNumericalConstant(READY_TIME_CONST);
        ReadyFrame = sim.MsToTicks(readyMs < 1 ? DefaultReadyMs : readyMs);
        CanAttack = false;
    }

    /// <summary>By this id the screen finds the object's data.</summary>
    public string? InteractableGroupID { get; set; }

    public bool Ready => ReadyFrame == 0;

    private bool HasTriggersLeft => TriggerCount is Unlimited or > 0;

    public override void ApplyData(SimAgentFactory.ConfigMerc config, SimMercenaryData hero, SimMercenaryModle input,
        List<SimTalismanModel>? talismans)
    {
        base.ApplyData(config, hero, input, talismans);
        size = (FInt)StatsData.Radius;
    }

    public void ApplyTouchConfig(SimAgentFactory.ConfigTouch config)
    {
        InteractableType = config.InteractableType;
        CanDestroy = config.CanDestroy;
        TriggerCount = config.TriggerCount;
        HasLoot = config.HasLoot;
        LootIndex = config.LootIndex;
        LeaderOnly = config.LeaderOnly;
        CanAutoTarget = config.CanAutoTarget;
        CanTouch = InteractableType == SimDungeon.INTERACTABLE_TOUCH;
        InteractableGroupID = config.InteractableID;
    }

    public void ApplySpawn()
    {
        Spawned = true;
        SendEvent(SimEventTypes.SPAWN, new SimEvent.SpawnInfo(GetPosition(), Facing));
    }

    public override void Execute()
    {
        if (!Spawned)
            ApplySpawn();
        else if (!Ready)
            ReadyFrame--;
        else if (TriggerCount == 0)
            WaitForRemoval();
        else if (!CanTouch)
            base.Execute();
        else if (!Destroy)
            ExecuteTouch();
    }

    private void WaitForRemoval()
    {
        if (Sim.TotalTicks - TriggerFrame > TicksUntilDestroyed)
            ApplyDestroy(false);
    }

    private void ExecuteTouch()
    {
        if (IsTouched())
            ApplyTriggered(SimAgentController.PLAYER_TEAM);
        SkillLoadout.Execute();
    }

    private bool IsTouched()
    {
        if (LeaderOnly)
        {
            return Sim.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM)
                ?.ArrivedAt(GetPosition(), size) == true;
        }
        foreach (var registers in Sim.AgentController.GetAllRegistersByTeam(SimAgentController.PLAYER_TEAM))
        {
            if (registers != this && registers.ArrivedAt(GetPosition(), size))
                return true;
        }
        return false;
    }

    /// <summary>From then on the object belongs to the player's team.</summary>
    public void ApplyTriggered(int triggeredTeam)
    {
        Team = triggeredTeam;
        SendEvent(SimEventTypes.ATTACK,
            new SimEvent.SkillInfo(0, 0, 0, 0, GetPosition(), Facing, "", true, null, 0));
        Sim.Dungeon.ActiveRoom?.TriggerInteractable(ObjectiveIndex);
        if (TriggerCount >= 1)
            TriggerCount--;
        if (HasTriggersLeft)
            ReadyFrame = Sim.MsToTicks(MsBetweenTriggers);
        else if (CanDestroy)
            ApplyDeath();
        else
            TriggerFrame = Sim.TotalTicks;
        if (HasLoot)
            Sim.Loot.OpenLoot(AgentID, LootIndex);
    }
}
