using Brask.Pellam;

/// <summary>Leaves a copy of one of the character's own props in the world.</summary>
[FXEvent(typeof(FXPropTrack))]
public sealed class FXSpawnPropFromControllerEvent : FXPropEventBase
{
    public const string PROP_TAG = "prop";

    public int propIndex;
    public string propId = "";

    public override void StartEvent()
    {
        if (FindCharacterProp(propIndex)?.propTransform?.Object is not { } part)
            return;
        var copy = SpawnProp(part.Tag == PROP_TAG ? part : Utils.FindParentWithTag(part, PROP_TAG), propId);
        copy?.GetInChildren<MaterialOverrideMixer>()?.Enabled = false;
    }
}
