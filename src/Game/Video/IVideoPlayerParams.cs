namespace Brask.Pellam.Video;

/// <summary>What a player is to play, in its own terms.</summary>
public interface IVideoPlayerParams;
