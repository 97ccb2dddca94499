using System.Numerics;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player crack the lamp's panes by hand. A swipe, or cracking nearly all of them, opens the lamp.</summary>
public sealed class GachaRaycaster : Component
{
    public sealed class Config
    {
        public SceneObject? GachaStage;
        public GachaRaycastTrigger[] RaycastTriggers = [];

        /// <summary>The lamp is open.</summary>
        public bool Revealed;
        public Camera? MainCamera;
    }

    private const float RAY_LENGTH = 500;

    /// <summary>How fast the light reaches its next level, per second.</summary>
    public float lerpRate = 1.25f;

    /// <summary>The shortest swipe, as a fraction of the screen.</summary>
    public float inputThreshold = 0.05f;

    /// <summary>The fraction of cracked panes from which on any release opens the lamp.</summary>
    public float playAllThreshold = 0.9f;

    private Config? _config;
    private bool _casting;
    private bool _gachaStartPlayed;
    private float _minimum;
    private float _maximum;
    private float _ShatterProgress;
    private bool _storeInputPerc = true;
    private Vector2 _inputPerc;
    private FXGachaAffinityOrb? _AffinityOrb;
    private FX? _FxStart;
    private FX? _FxReveal;
    private Action<Action>? _OnStartReveal;

    /// <summary>How brightly the lamp shines, from 0 to 1.</summary>
    public float Glow => Ease.Lerp(_minimum, _maximum, Math.Clamp(_ShatterProgress, 0, 1));

    /// <summary>Whether the lamp waits for the player.</summary>
    public bool IsArmed => _config is { Revealed: false };

    /// <summary>Whether the lamp has burst.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>From now on the player can crack the lamp.</summary>
    public void Init(Config config) => _config = config;

    /// <summary>Forgets the lamp. Effects, orb and callback stay.</summary>
    public void Reset()
    {
        _minimum = _maximum = _ShatterProgress = 0;
        _config = null;
        _casting = _gachaStartPlayed = IsOpen = false;
        _storeInputPerc = true;
    }

    /// <param name="callback">Called when the lamp opens, with the continuation that plays the reveal effect.</param>
    public void SetStartReveal(Action<Action>? callback) => _OnStartReveal = callback;

    public void SetFxStart(FX? effect) => _FxStart = effect;

    public void SetFxReveal(FX? effect) => _FxReveal = effect;

    public void SetAffinityOrb(FXGachaAffinityOrb? orb) => _AffinityOrb = orb;

    public void StartReveal()
    {
        if (IsOpen)
            return;
        _minimum = Glow;
        _maximum = 1;
        _ShatterProgress = 0;
        IsOpen = true;
        if (_config != null)
        {
            foreach (var pane in _config.RaycastTriggers)
                pane.Live()?.PlayForwardSlow();
            _config.Revealed = true;
        }

        if (_OnStartReveal != null)
            _OnStartReveal(PlayReveal);
        else
            PlayReveal();
    }

    public void PlayReveal()
    {
        if (_FxReveal.Live() is not { } effect)
            return;
        effect.loop = false;
        effect.Play();
    }

    protected override void OnFrame()
    {
        if (_config is not { MainCamera: { IsActive: true } camera } config)
            return;
        if (!config.Revealed && Input.IsPressed(PointerButton.Left))
            _casting = true;
        if (_casting)
            Cast(config, camera);
        if (_AffinityOrb.Live() is { } orb)
            orb.orbIntensity = Glow;
        _ShatterProgress += lerpRate * Clock.Delta;
        if (_casting && !config.Revealed && Input.IsReleased(PointerButton.Left))
            Release();
    }

    private static Vector2 GetPointerFraction() => Input.PointerPosition / new Vector2(Screen.Width, Screen.Height);

    private void Cast(Config config, Camera camera)
    {
        if (!_gachaStartPlayed)
        {
            _FxStart.Live()?.Play();
            _gachaStartPlayed = true;
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GACHA_OPEN_START);
        }

        if (_storeInputPerc)
            (_storeInputPerc, _inputPerc) = (false, GetPointerFraction());
        if (Physics.Ray(camera.RayThrough(Input.PointerPosition), RAY_LENGTH)?.Collider.Get<GachaRaycastTrigger>() is not { hasPlayed: false } pane)
            return;
        pane.PlayForward();
        _ShatterProgress = 0;
        _minimum = _maximum;
        _maximum += 1f / config.RaycastTriggers.Length;
        UISounds.Play("hub_soulstone_rock");
    }

    private void Release()
    {
        _casting = false;
        _storeInputPerc = true;
        var way = Vector2.Abs(GetPointerFraction() - _inputPerc);
        if (_maximum >= playAllThreshold || way.X >= inputThreshold || way.Y >= inputThreshold)
            StartReveal();
    }
}
