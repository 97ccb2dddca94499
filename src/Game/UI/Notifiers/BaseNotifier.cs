using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A notification panel that closes by itself.</summary>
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

    /// <summary>Completes even if the panel is destroyed midway, so that the queue continues.</summary>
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
