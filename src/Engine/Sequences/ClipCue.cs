namespace Engine;

/// <summary>An animation clip on an <see cref="AnimationTrack"/>.</summary>
public sealed class ClipCue : ClipContent
{
    /// <summary>The clip's name, looked up in the bound figure's moves and then in the clip library.</summary>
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

        /// <summary>Adds its pose and collects the events passed since the last frame.</summary>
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

        /// <summary>Its final weight, returned only in the frame that passes its end.</summary>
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
