namespace Brask.Sarvik.Managers;

/// <summary>How each level's scene is presented.</summary>
public interface ILevelInfoList
{
    /// <returns>The level's music and its level in dB; nothing for a scene that is no level.</returns>
    (string defaultMusic, float musicVolume)? GetMusic(string scene);

    /// <summary>False for unknown levels, too.</summary>
    bool HasAdditiveScene(string level);
}
