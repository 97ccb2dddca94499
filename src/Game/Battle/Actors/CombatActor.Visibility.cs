using System.Numerics;
using Engine;

namespace Brask.Gameplay.Combat;

// Hiding the character, and the jitter that gives a hit its weight.
public partial class CombatActor
{
    private const float JITTER_DURATION = 0.1f;
    private const float JITTER_AMOUNT = 0.1f;

    private readonly List<Renderer> renderers = [];
    private bool[] renderersVisibilityState = [];
    private bool _jitter;
    private float _jitterTimer;
    private Vector3 _jitterSource;
    private (Vector3 Animated, Vector3 Jittered)? lastHipPosition;

    public bool isVisible { get; private set; } = true;

    public void SetVisibility(bool visible)
    {
        if (isVisible == visible)
            return;
        for (int i = 0; i < renderers.Count; i++)
        {
            if (!visible)
                renderersVisibilityState[i] = renderers[i].Enabled;
            renderers[i].Enabled = visible && renderersVisibilityState[i];
        }
        if (!visible)
            SkillController?.CleanUp();
        WeaponModelManager?.Show(visible);
        isVisible = visible;
    }

    /// <summary>Shakes the body along a direction and plays the hit reaction.</summary>
    public void Hit(Vector3 sourceVector)
    {
        if (!_jitter)
            (_jitter, _jitterTimer, _jitterSource) = (true, JITTER_DURATION, sourceVector);
        AnimControl?.Hit();
    }

    private void CollectRenderers()
    {
        renderers.Clear();
        GetAllInChildren(renderers, inactive: true);
        renderersVisibilityState = new bool[renderers.Count];
    }

    // Runs on real time, so that it also shows during a hit-stop.
    private void UpdateJitter()
    {
        if (!_jitter)
            return;
        RemoveLastJitter();
        if (_jitterTimer <= 0)
        {
            _jitter = false;
            return;
        }
        _jitterTimer -= Clock.RealDelta;
        if (HipTransform == null)
            return;
        var offset = _jitterSource.Length() < JITTER_AMOUNT
            ? new Vector3(Rand.Range(-JITTER_AMOUNT, JITTER_AMOUNT), 0, Rand.Range(-JITTER_AMOUNT, JITTER_AMOUNT))
            : _jitterSource * 2 * Rand.Range(0, JITTER_AMOUNT);
        lastHipPosition = (HipTransform.LocalPosition, HipTransform.LocalPosition + offset);
        HipTransform.LocalPosition += offset;
    }

    // Where no animation has overwritten the hip since (props, a paused battle), the offsets would add up.
    private void RemoveLastJitter()
    {
        if (lastHipPosition is var (animated, jittered) && HipTransform?.LocalPosition == jittered)
            HipTransform.LocalPosition = animated;
        lastHipPosition = null;
    }
}
