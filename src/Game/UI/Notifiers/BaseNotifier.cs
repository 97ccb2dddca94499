using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A panel that tells of something and goes by itself.</summary>
public abstract class BaseNotifier : UIComponentBase
{
    public class BaseConfig
    {
        /// <summary>The panel calls it when it is done.</summary>
        public Action? OnComplete;
    }

    private Action? _onComplete;

    /// <summary>Subclasses show the panel after that, and call the configuration's end when done.</summary>
    public virtual void PlayNotification(BaseConfig config)
    {
        _onComplete = config.OnComplete;
        config.OnComplete = Complete;
    }

    /// <summary>Whoever destroys the panel half-way must not hold up those behind it.</summary>
    protected override void OnDestroy()
    {
        if (!App.Quitting)
            Complete();
    }

    private void Complete()
    {
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
