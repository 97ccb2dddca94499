using Engine;

namespace Brask.Pellam.Video;

/// <param name="videoUrl">The file on disk.</param>
/// <param name="camera">Shows it, and carries its player and its sound.</param>
public readonly record struct BraskEngineVideoParameters(string videoUrl, Camera? camera) : IVideoPlayerParams;
