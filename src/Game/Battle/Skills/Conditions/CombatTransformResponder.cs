/*
 * Tests each event against a condition set until one matches, then applies the listed switches to
 * their objects and renderers; Complete blocks every later run.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Switches objects and renderers of a unit once, at the first simulation event that matches.</summary>
public sealed record CombatTransformResponder : IRenderable
{
    public static readonly string[] ACTION_NAMES = ["toggle", "on", "off"];

    public CombatConditionSet ActivationCondition = new();
    public List<TransformInfo> TransformInfos = [];

    public bool Complete { get; private set; }
    public string DisplayName => "";
    public bool Collapsed { get; set; }

    public void Run(SimEvent e)
    {
        // An argument that is not an integer is tested as 0, rather than passing unchecked as in
        // the set's object overload. An empty condition set matches the first event.
        if (Complete || !ActivationCondition.Check(e.EventType, e.Arg is int number ? number : 0))
            return;
        Complete = true;
        foreach (var info in TransformInfos)
            info.Run();
    }

    public sealed record TransformInfo
    {
        private const int Toggle = 0;
        private const int On = 1;
        private const int Off = 2;

        public SceneObject? Target;
        public Renderer? Renderer;

        /// <summary>An index into <see cref="ACTION_NAMES"/>.</summary>
        public int Action;

        public void Run()
        {
            if (Action is not (Toggle or On or Off))
                return;
            // Toggling inverts ActiveInTree, not the object's own flag. Otherwise only On gives
            // true, so Off needs no case of its own.
            if (Target.Live() is { } target)
                target.Active = Action == Toggle ? !target.ActiveInTree : Action == On;
            if (Renderer.Live() is { } renderer)
                renderer.Enabled = Action == Toggle ? !renderer.Enabled : Action == On;
        }
    }
}
