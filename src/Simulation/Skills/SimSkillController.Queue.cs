namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public void QueueSkill(
        int index, FIntVector2 targetPos, FIntVector2 targetVec, int targetId, bool castImmediate, bool isUserTriggered) =>
        throw new NotImplementedException();

    public void DequeueSkill(int index) => throw new NotImplementedException();

    public bool HasSkillsQueued() => throw new NotImplementedException();

    public bool HasQueuedSkill() => throw new NotImplementedException();

    public bool HasPendingSkill() => throw new NotImplementedException();

    public bool HasQueuedSkillsById(string id) => throw new NotImplementedException();

    public bool HasPendingSkillsById(string id) => throw new NotImplementedException();

    public SkillConfig? GetNextQueuedSkill() => throw new NotImplementedException();

    public SkillConfig? GetNextPendingSkill() => throw new NotImplementedException();

    public void RemoveNextQueuedSkill() => throw new NotImplementedException();

    public void MoveNextPendingToQueued() => throw new NotImplementedException();

    public void SetActiveQueuedSkill(SkillConfig? config) => throw new NotImplementedException();

    public bool ShouldCastConfig(SkillConfig config) => throw new NotImplementedException();

    public void RefreshSkillConfig(SkillConfig config) => throw new NotImplementedException();

    public void AdjustSkillConfigPos(SkillConfig config) => throw new NotImplementedException();
}
