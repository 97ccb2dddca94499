using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Owns the battle's cameras.</summary>
public sealed class SarvikCameraManager : GameManager
{
    private static SarvikCameraManager? instance;

    [Stored] private Transform _Target = null!;
    private SimSystem? sim;

    public static SarvikCameraManager? Instance => instance.Live();

    /// <summary>Whether the picture comes from the game camera, rather than from a cinematic's.</summary>
    public bool IsGameCameraLive => true;

    public TargetGroup TargetGroup => field ??= new SceneObject("TargetGroup", _Target.Object).Add<TargetGroup>();

    public static void LoadRenderCamera()
    {
    }

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        sim = gameManager.Sim;
        ShaderGlobals.Set("fog", Palette.Get("dusk").WithAlpha(0.75f));
        ShaderGlobals.Set("fogRange", new Vector2(17, 42));
        yield break;
    }

    public override void CleanUp()
    {
        sim = null;
        ShaderGlobals.Set("fog", Color.Clear);
    }

    public void OnBossIntro(bool isEnd)
    {
    }

    protected override void OnCreate() => instance = this;

    protected override void OnLateFrame()
    {
        if (sim?.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM) is { } leader)
            _Target.WorldPosition = new Vector3(leader.PosX.IntValue, 0, leader.PosY.IntValue) / SimSystem.CM_PER_M;
    }
}
