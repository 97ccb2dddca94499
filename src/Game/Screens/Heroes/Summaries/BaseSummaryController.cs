using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows what an upgrade has changed in a hero.</summary>
public class BaseSummaryController : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>A copy from before the upgrade.</summary>
        public UserMercenary? OldMercenary;
        public UserMercenary? CurrentMercenary;
        public CharacterInfoController? Parent;

        /// <summary>The summary is ready for <see cref="StartAnimations"/>.</summary>
        public Action? Callback;
        public bool DisplayLevelComparison = true;
    }

    public void Init(Config? config) => config?.Callback?.Invoke();

    /// <param name="sequence">One row after the other; otherwise all at once.</param>
    public virtual void StartAnimations(Action? onComplete, bool sequence) => onComplete?.Invoke();
}
