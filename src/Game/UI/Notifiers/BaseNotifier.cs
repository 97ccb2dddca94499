using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A notification panel that closes by itself.</summary>
public abstract class BaseNotifier : UIComponentBase
{
    public class BaseConfig
    {
        /// <summary>The panel calls it when it is done.</summary>
        public Action? OnComplete;

        /// <summary>
        /// The player has yet to confirm the panel. It doesn't come between him and the tutorial, and if the game mode changes
        /// before he has confirmed it, it comes again in the next one.
        /// </summary>
        public bool AwaitsAnswer;
    }

    private Action? _onComplete;

    /// <summary>Subclasses show the panel after that, and call the configuration's end when done.</summary>
    public virtual void PlayNotification(BaseConfig config) => TakeCompletion(config);

    /// <summary>Runs the steps and completes when they end, in whatever way. A configuration of another type completes at once.</summary>
    protected void Play<TConfig>(BaseConfig config, Func<TConfig, IEnumerator<Wait>> steps) where TConfig : BaseConfig
    {
        TakeCompletion(config);
        if (config is TConfig own)
        {
            Run(steps(own)).Then(_ => Complete());
            return;
        }

        LogManager.LogError($"Invalid config for {GetType().Name}.");
        Complete();
    }

    /// <summary>Completes even if the panel is destroyed midway, so that the queue continues.</summary>
    protected override void OnDestroy() => Complete();

    private void TakeCompletion(BaseConfig config)
    {
        _onComplete = config.OnComplete;
        config.OnComplete = Complete;
    }

    private void Complete()
    {
        var onComplete = _onComplete;
        _onComplete = null;
        if (!App.Quitting)
            onComplete?.Invoke();
    }
}
