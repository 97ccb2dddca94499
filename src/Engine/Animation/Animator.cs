namespace Engine;

/// <summary>Animates its object tree with a controller's state machine. Disabling it freezes the pose.</summary>
public sealed partial class Animator : Component
{
    private Controller? assignedController;
    private Controller? controller;
    private Model? model;
    private Figure? figure;
    private AnimatedTree? tree;

    /// <summary>
    /// The state machine. If the object's figure has its own moves, they replace the controller's clips and this returns an
    /// override of the assigned controller. An assigned override is used unchanged.
    /// </summary>
    public Controller? Controller
    {
        get => controller;
        set
        {
            assignedController = value;
            SetController(value);
        }
    }

    /// <summary>The playback speed of clips and transitions. States may scale it further.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True while something else, such as a sequence, drives the pose. Clip events are suppressed meanwhile.</summary>
    internal bool IsOverridden { get; set; }

    /// <summary>Hashes a state or parameter name for hot paths. The hash is stable between runs.</summary>
    public static int Hash(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    internal Clip ClipAt(int index) => controller!.ClipAt(index);

    /// <summary>Step 7: advances, applies the pose, then dispatches events and state changes.</summary>
    internal void Advance()
    {
        if (controller is null)
            return;
        if (model?.Figure != figure)
            BindFigure();
        AdvanceStates();
        ChooseState();
        AdvanceOverlays();
        ApplyPose();
        Dispatch();
    }

    /// <summary>Applies its own pose again after an override.</summary>
    internal void Resume()
    {
        IsOverridden = false;
        if (current is not null)
            ApplyPose();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var animator = (Animator)copy;
        animator.Controller = assignedController;
        animator.Speed = Speed;
        values.CopyTo(animator.values, 0);
    }

    protected override void OnEnable()
    {
        Animations.Add(this);
        if (current is null)
            ApplyFirstPose();
    }

    protected override void OnDisable()
    {
        Animations.Remove(this);
        if (!Object.ActiveInTree)
            ResetStates();
    }

    private void SetController(Controller? value)
    {
        // Another override of the same controller continues in the current state.
        if (controller?.Graph == value?.Graph)
        {
            controller = value;
            return;
        }
        ResetStates();
        controller = value;
        ResetParameters();
        ResetOverlays();
        if (IsActive)
            ApplyFirstPose();
    }

    /// <summary>Applies the first pose immediately, so that the tree is never drawn unposed.</summary>
    private void ApplyFirstPose()
    {
        if (controller is null)
            return;
        BindFigure();
        BeginFirst();
        ApplyPose();
    }

    /// <summary>Finds the figure to animate and binds its moves.</summary>
    private void BindFigure()
    {
        model = Object.GetInChildren<Model>(inactive: true);
        figure = model?.Figure;
        tree = new(Object, model);
        if (figure is { Moves.Count: > 0 } && assignedController is not null and not ControllerOverride)
            SetController(assignedController.For(figure));
    }

    private void ApplyPose()
    {
        float left = 1;
        for (int i = runs.Count - 1; i >= 0 && left > 0; i--)
        {
            // The oldest run has full weight: it replaces everything that has faded out.
            float fade = i == 0 ? 1 : runs[i].Fade;
            runs[i].AddTo(tree!, left * fade);
            left *= 1 - fade;
        }
        AddOverlays();
        tree!.Apply();
    }
}
