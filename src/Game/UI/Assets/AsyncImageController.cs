using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam;

/// <summary>Hides the picture on its object until the sprite that it wants is there, and then fades it in.</summary>
public sealed class AsyncImageController : Component
{
    /// <summary>Hidden from its start on.</summary>
    public bool InitializeOnStart = true;

    /// <summary>Seconds.</summary>
    [Stored] private float _fadeTime = 0.1f;

    // What the picture goes back to; nothing while it has not been hidden.
    private float? _originalAlpha;
    private string _spriteToLoad = "";
    private bool _fading;
    private Action? _onLoad;

    public Image? image => field = field.Live() ?? Get<Image>();

    public Color color
    {
        get => image?.Color ?? Color.White;
        set
        {
            if (image is { } picture)
                picture.Color = value;
        }
    }

    /// <summary>A path in the bundles or a web address. Setting it asks for the sprite; only the last one counts.</summary>
    public string SpriteToLoad
    {
        get => _spriteToLoad;
        set
        {
            _spriteToLoad = value;
            AsyncImageLoaderManager.Instance.LoadSpriteAsync(new(this, value, TakeAnswer));
        }
    }

    public void SetOnLoad(Action? onLoad) => _onLoad = onLoad;

    public void Initialize()
    {
        if (_originalAlpha == null)
            Hide();
        else
            Show();
    }

    /// <summary>For another use. What was asked for is forgotten.</summary>
    public void Reset()
    {
        if (_originalAlpha is { } alpha)
            color = color.WithAlpha(alpha);
        (_originalAlpha, _fading, _spriteToLoad) = (null, false, "");
    }

    protected override void OnStart()
    {
        if (InitializeOnStart)
            Initialize();
    }

    protected override void OnDisable()
    {
        if (_fading)
            Show();
    }

    protected override void OnDestroy() => _onLoad = null;

    private void TakeAnswer(AsyncImageLoaderManager.Response response)
    {
        if (response.SpriteLoadedId == _spriteToLoad)
        {
            if (response.Sprite != null && image is { } picture)
                picture.Sprite = response.Sprite;
            if (Object.ActiveInTree)
                Run(FadeIn());
            else
                Show();
        }
        _onLoad?.Invoke();
    }

    private IEnumerator<Wait> FadeIn()
    {
        _fading = true;
        var start = color;
        for (float t = 0; t < _fadeTime && _fading; t += Clock.Delta)
        {
            color = start.WithAlpha(Ease.Lerp(start.A, _originalAlpha ?? start.A, t / _fadeTime));
            yield return Wait.Frame;
        }
        if (_fading)
            Show();
    }

    private void Hide()
    {
        _originalAlpha = color.A;
        color = color.WithAlpha(0);
        _fading = true;
    }

    private void Show()
    {
        color = color.WithAlpha(_originalAlpha ??= color.A);
        _fading = false;
    }
}
