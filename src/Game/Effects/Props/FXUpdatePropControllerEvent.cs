/// <summary>Hides or shows one of the character's own props.</summary>
[FXEvent(typeof(FXPropTrack))]
public sealed class FXUpdatePropControllerEvent : FXPropEventBase
{
    public bool isEnabled = true;
    public int propIndex;
    /// <summary>
    /// Takes effect only when the prop's own renderer changes state; if that already has the wanted
    /// visibility, the children are left as they are.
    /// </summary>
    public bool updateChildren;

    public override void Initialize() => Effect?.requiredAutoVisiblity = true;

    public override void StartEvent()
    {
        // Only the wanted state is stored here; FXPropController applies it to the renderers in
        // its late frame. An index outside the list changes nothing.
        if (FindCharacterProp(propIndex) is { } prop)
            (prop.propChildUpdate, prop.propEnable) = (updateChildren, isEnabled);
    }
}
