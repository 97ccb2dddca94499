using Engine;

namespace Brask.Pellam.Video;

/// <param name="videoUrl">The file on disk.</param>
/// <param name="camera">The camera that shows it and holds its player and sound source.</param>
public readonly record struct BraskEngineVideoParameters(string videoUrl, Camera? camera) : IVideoPlayerParams;
