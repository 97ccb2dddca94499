namespace Engine;

/// <summary>A movement on an <see cref="AnimationTrack"/>.</summary>
public sealed class ClipCue : ClipContent
{
    /// <summary>By its name: the bound figure's own, else one of the clip library.</summary>
    public string Play { get; set; } = "";

    /// <summary>Plays in place of the named one.</summary>
    public Clip? Clip { get; set; }

    protected internal override ClipBehaviour MakeBehaviour(SceneObject owner) => new Running(this);

    internal sealed class Running(ClipCue cue) : ClipBehaviour
    {
        private SceneObject? target;
        private Clip? found;
        private float lastTime;
        private bool isFirst;
        private float? end;

        /// <summary>Adds what it shows, and collects the events that it passed since the last frame.</summary>
        public void AddTo(AnimatedTree tree, SceneObject target, float share, List<ClipEvent>? passed)
        {
            if (this.target != target)
                (this.target, found) = (target, Find(target));
            if (found is not { Length: > 0 } clip)
                return;
            float runs = Time / clip.Length;
            tree.Add(clip, ClipTime.ToSeconds(clip, runs), share);
            if (passed is not null)
            {
                ClipTime.Collect(clip, lastTime / clip.Length, runs, isFirst, passed);
                isFirst = false;
            }
            lastTime = Time;
        }

        /// <summary>Its weight at its very end, in the frame that has passed it.</summary>
        public float? TakeEnd()
        {
            var passed = end;
            end = null;
            return passed;
        }

        protected internal override void OnStop() => end = Time >= Clip!.Duration ? Weight : null;

        protected internal override void OnStart() => (lastTime, isFirst) = (Time, true);

        private Clip? Find(SceneObject target)
        {
            var clip = cue.Clip
                ?? target.Get<Animator>()?.Controller?.Find(cue.Play)
                ?? target.GetInChildren<Model>(inactive: true)?.Figure?.Moves.GetValueOrDefault(cue.Play)
                ?? ClipLibrary.Find(cue.Play);
            if (clip is null)
                Log.Error($"{target} has no clip '{cue.Play}'");
            return clip;
        }
    }
}
