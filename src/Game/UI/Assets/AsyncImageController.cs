using Engine;

namespace Brask.Pellam;

/// <summary>Hides the image on its object until its sprite has loaded, then fades it in.</summary>
public sealed class AsyncImageController : Component
{
    /// <summary>Hidden from its start on.</summary>
    public bool InitializeOnStart = true;

    /// <summary>In seconds.</summary>
    [Stored] private float _fadeTime = 0.1f;

    // The alpha to restore; null until the image has been hidden.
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

    /// <summary>An asset path or URL. Setting it starts the load; only the last value counts.</summary>
    public string SpriteToLoad
    {
        get => _spriteToLoad;
        set
        {
            _spriteToLoad = value;
            AsyncImageLoaderManager.Instance.LoadSpriteAsync(new(this, value, OnSpriteLoaded));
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

    /// <summary>Cancels the request, for reuse.</summary>
    public void Reset()
    {
        if (_originalAlpha is { } alpha)
            color = color.WithAlpha(alpha);
        _originalAlpha = null;
        _fading = false;
        _spriteToLoad = "";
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

    private void OnSpriteLoaded(AsyncImageLoaderManager.Response response)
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
