/*
 * Execute checks the data, resolves its target setting to scene objects and starts one move on
 * each. Started moves are held in activeMoves until Update finds them stopped or their object
 * inactive, and then removes, cleans up and destroys them. Update therefore has to keep being
 * called for moves to advance and to be released.
 */
using Engine;
using static Brask.Pellam.ExecutorSystem.MoveExecutorData;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Plays moves, advances them every frame and destroys them when they stop playing.</summary>
public sealed class MoveExecutor : IExecutable
{
    private readonly List<Move> activeMoves = [];

    public bool CanRunData(ExecutableData data) => data is MoveExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData)
    {
        if (executableData is not MoveExecutorData data)
            ExecutorUtils.LogError("ExecutorData is not a MoveExecutorData type!", dataInstance, executableData);
        else if (!data.HasPlayableData)
            ExecutorUtils.LogError("MoveExecutorData missing Move object!", dataInstance, data);
        else
            foreach (var target in GetTargets(dataInstance, data))
                PlayMoveOnTarget(data, target);
    }

    public void Update(float deltaTime)
    {
        for (int i = 0; i < activeMoves.Count; i++)
        {
            var move = activeMoves[i];
            if (move is { Object.ActiveInTree: true, currentState: FXState.PLAYING })
            {
                move.UpdateState(deltaTime);
                continue;
            }
            // Stepping i back lets the loop visit the move that slides into the gap: removing
            // index 1 of three brings the third to index 1, and i goes to 0 and then back to 1.
            activeMoves.RemoveAt(i--);
            move.CleanUp();
            move.Object.DestroyNow();
        }
    }

    internal static SceneObject?[] GetTargets(ExecutableDataInstance? request, MoveExecutorData data)
    {
        return data.targetObject switch
        {
            TargetObject.Target => [request?.target],
            TargetObject.Source => [request?.source],
            TargetObject.TargetAgentTeam => GetTeam(request?.target, "Target"),
            TargetObject.SourceAgentTeam => GetTeam(request?.source, "Source"),
            _ => [],
        };

        SceneObject?[] GetTeam(SceneObject? unit, string role)
        {
            // A missing unit is only logged here; GetTeamOf then gives an empty sequence, so no
            // move is played.
            if (unit == null)
                ExecutorUtils.LogError($"MoveExecutor missing {role} for", request, data);
            return [.. ExecutorUtils.GetTeamOf(unit)];
        }
    }

    private void PlayMoveOnTarget(MoveExecutorData data, SceneObject? target)
    {
        if (FXManager.Instance.LoadMove(data.moveName, target) is not { } move)
            return;
        // Leaves advancing the move to Update, which calls UpdateState itself.
        move.useStandardUpdate = false;
        activeMoves.Add(move);
        move.Play(target);
    }
}
