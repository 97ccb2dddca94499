namespace Engine;

/// <summary>Moves its object and what is below through the states of a controller. Switched off, it freezes.</summary>
public sealed partial class Animator : Component
{
    private AnimatedTree? tree;

    public Controller? Controller
    {
        get;
        set
        {
            if (field == value)
                return;
            // Another override of the same controller goes on where this one was.
            bool goesOn = field?.Graph == value?.Graph;
            field = value;
            if (goesOn)
                return;
            StartOver();
            TakeStartValues();
            if (IsOn)
                ShowFirst();
        }
    }

    /// <summary>How fast its clips and transitions run; a controller may change the pace of single states.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>What names are resolved to, once, where they are needed often. The same in every run of the program.</summary>
    public static int Hash(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    internal Clip ClipAt(int place) => Controller!.ClipAt(place);

    /// <summary>Step 7: moves on and shows the pose, then lets events and reports be heard, which may start anything.</summary>
    internal void Advance()
    {
        if (Controller is null)
            return;
        MoveOn();
        ChooseState();
        Show();
        Tell();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var animator = (Animator)copy;
        (animator.Controller, animator.Speed) = (Controller, Speed);
        values.CopyTo(animator.values, 0);
    }

    protected override void OnEnable()
    {
        Animations.Add(this);
        if (current is null)
            ShowFirst();
    }

    protected override void OnDisable()
    {
        Animations.Remove(this);
        if (!Object.ActiveInTree)
            StartOver();
    }

    /// <summary>At once, so that the tree is never seen unposed.</summary>
    private void ShowFirst()
    {
        if (Controller is null)
            return;
        BeginFirst();
        Show();
    }

    private void Show()
    {
        tree ??= new(Object);
        float left = 1;
        for (int i = runs.Count - 1; i >= 0 && left > 0; i--)
        {
            // The oldest stands for all that has faded out below it.
            float fade = i == 0 ? 1 : MathF.Min(runs[i].Fade, 1);
            runs[i].AddTo(tree, left * fade);
            left *= 1 - fade;
        }
        tree.Show();
    }
}
