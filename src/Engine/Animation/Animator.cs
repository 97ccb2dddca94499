namespace Engine;

/// <summary>Moves its object and what is below through the states of a controller. Switched off, it freezes.</summary>
public sealed partial class Animator : Component
{
    private Controller? assignedController;
    private Controller? controller;
    private Model? model;
    private Figure? figure;
    private AnimatedTree? tree;

    /// <summary>
    /// What says its states. Where the object shows a figure that has moves of its own, those take the place of the
    /// controller's clips: then this is an override of the controller that was set. An override stays as it is.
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

    /// <summary>How fast its clips and transitions run; a controller may change the pace of single states.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Something else shows the pose for now: its clips are silent.</summary>
    internal bool IsOverridden { get; set; }

    /// <summary>What names are resolved to, once, where they are needed often. The same in every run of the program.</summary>
    public static int Hash(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    internal Clip ClipAt(int place) => controller!.ClipAt(place);

    /// <summary>Step 7: moves on and shows the pose, then lets events and reports be heard, which may start anything.</summary>
    internal void Advance()
    {
        if (controller is null)
            return;
        if (model?.Figure != figure)
            BindFigure();
        AdvanceStates();
        ChooseState();
        ApplyPose();
        Dispatch();
    }

    /// <summary>Shows its own pose again.</summary>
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
        (animator.Controller, animator.Speed) = (assignedController, Speed);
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
        // Another override of the same controller goes on where this one was.
        if (controller?.Graph == value?.Graph)
        {
            controller = value;
            return;
        }
        ResetStates();
        controller = value;
        ResetParameters();
        if (IsActive)
            ApplyFirstPose();
    }

    /// <summary>At once, so that the tree is never seen unposed.</summary>
    private void ApplyFirstPose()
    {
        if (controller is null)
            return;
        BindFigure();
        BeginFirst();
        ApplyPose();
    }

    /// <summary>Finds the figure that it moves, and its moves.</summary>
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
            // The oldest stands for all that has faded out below it.
            float fade = i == 0 ? 1 : runs[i].Fade;
            runs[i].AddTo(tree!, left * fade);
            left *= 1 - fade;
        }
        tree!.Apply();
    }
}
