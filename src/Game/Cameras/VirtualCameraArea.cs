/*
 * Switches a child virtual camera as mercenary agents cross the volume and as the lead passes
 * between them. The trigger callbacks record who is inside and act at once for the leader. A
 * promotion moves nobody across the border, so the event handler looks up the new leader in that
 * record instead. The camera starts disabled, and its targets are set again before each enabling.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Cameras;

/// <summary>A trigger volume that enables the virtual camera among its children while the leader is inside.</summary>
public sealed class VirtualCameraArea : SimEventListenerComponent, ITriggerEnter, ITriggerExit
{
    /// <summary>The camera takes over the live camera's targets instead of finding its own.</summary>
    public bool copyActiveCameraLookAndFollow;

    /// <summary>
    /// Holds agents other than the leader too, so that one promoted while inside is recognised.
    /// </summary>
    private readonly HashSet<SimAgentMercenary> collidingAgents = [];
    private VirtualCamera? virtualCamera;

    protected override SimEventTypes EventType => SimEventTypes.PROMOTE_LEADER;

    public void OnTriggerEnter(Collider other)
    {
        if (GetAgent(other) is not { } agent)
            return;
        collidingAgents.Add(agent);
        if (IsLeader(agent))
            Activate();
    }

    public void OnTriggerExit(Collider other)
    {
        if (GetAgent(other) is not { } agent)
            return;
        collidingAgents.Remove(agent);
        if (IsLeader(agent))
            Deactivate();
    }

    public override void OnSimEvent(SimEvent e)
    {
        // Drops agents that became inactive without a trigger exit, before the new leader is
        // looked up.
        collidingAgents.RemoveWhere(static agent => !agent.Registers.Active);
        if (e.Agent is SimAgentMercenary leader && collidingAgents.Contains(leader))
            Activate();
        else
            Deactivate();
    }

    protected override void OnCreate()
    {
        virtualCamera = GetInChildren<VirtualCamera>();
        Deactivate();
    }

    private static bool IsLeader(SimAgentMercenary agent) => agent.MercRegisters?.AIType == AITypes.LEADER;

    private void Activate()
    {
        if (virtualCamera == null)
            return;
        // With no source or destination passed, only the target group or the extension's custom
        // source can be found; other targets stay as they are.
        if (!copyActiveCameraLookAndFollow)
            virtualCamera.Get<SarvikVirtualCameraExtension>()?.SetLookAndFollow(virtualCamera, null, null);
        else if (SarvikCameraManager.Instance?.CinemaBrain?.Live is { } live)
            (virtualCamera.LookAt, virtualCamera.Follow) = (live.LookAt, live.Follow);
        virtualCamera.Enabled = true;
    }

    private void Deactivate() => virtualCamera?.Enabled = false;
}
