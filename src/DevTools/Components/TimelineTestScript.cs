using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>A button that plays the character's attack together with the scene's timeline.</summary>
public sealed class TimelineTestScript : Component
{
    private Animator? animator;
    private Director? timeline;

    protected override void OnStart() => (animator, timeline) = (Get<Animator>(), Scenes.Find("Timeline")?.Get<Director>());

    protected override void OnFrame()
    {
        if (!DevGui.Button("Attack"))
            return;
        animator?.SetTrigger("Attack");
        timeline?.Play();
    }
}
