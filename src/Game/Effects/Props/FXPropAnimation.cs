/*
 * Starts the object's clip and then checks it every frame; once it no longer plays, the prop is
 * removed, through FXPropManager if it has an id and directly otherwise.
 */
using Brask.Pellam;
using Engine;

/// <summary>Plays a world prop's clip, then removes the prop.</summary>
public sealed class FXPropAnimation : Component
{
    public bool destroyOnAnimEnd = true;

    protected override void OnStart() => Get<ClipPlayer>()?.Play();

    protected override void OnFrame()
    {
        if (Get<ClipPlayer>() is not { } player || player.IsPlaying())
            return;
        var prop = Get<FXProp>();
        if (prop == null)
            LogManager.LogError("Not a prop! No FXProp");
        // Going through the manager also drops the dictionary entry, so the id can be registered
        // again. A prop with an empty id has no entry there.
        if (prop is { propId.Length: > 0 } && FXPropManager.Instance is { } manager)
            manager.UnRegisterPropById(prop.propId);
        else
            Object.Destroy();
    }
}
