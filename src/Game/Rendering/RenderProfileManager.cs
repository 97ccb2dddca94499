/*
 * Answers requests for a graphics profile without supplying one: the static lookup returns null,
 * and the coroutine forms only run the callback and end. The particle detail is static, so it is
 * shared by all instances.
 */
using Engine;

namespace Brask.Sarvik;

/// <summary>Chooses the graphics quality for this device.</summary>
public sealed class RenderProfileManager : Component
{
    public enum ParticleDetail
    {
        PARTICLEDETAIL_HIGH = 0,
        PARTICLEDETAIL_MEDIUM = 1,
        PARTICLEDETAIL_LOW = 2,
        PARTICLEDETAIL_IGNORE = 3,
    }

    public static ParticleDetail particleDetail { get; set; } = ParticleDetail.PARTICLEDETAIL_IGNORE;

    public static RenderProfileManager? Instance => Scenes.All<RenderProfileManager>().FirstOrDefault();

    public static RenderProfile? GetActiveProfile() => null;

    /// <summary>
    /// An iterator's body waits for its first step, so cb does not run until the coroutine is
    /// advanced.
    /// </summary>
    public IEnumerator<Wait> GetActiveProfile(Action cb)
    {
        cb();
        yield break;
    }

    public IEnumerator<Wait> GetAllProfiles(Action cb) => GetActiveProfile(cb);

    public sealed class RenderingProfileWrapper
    {
        public List<RenderProfile> profiles { get; set; } = [];
    }
}
