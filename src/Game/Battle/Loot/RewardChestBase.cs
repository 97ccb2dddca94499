using Brask.Client;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>A chest that drops in, opens with an effect and then hands over its rewards.</summary>
public abstract class RewardChestBase : Component
{
    public sealed class RewardChestData
    {
        public string ChestID = "";
        public List<IConsumable>? Rewards = [];

        /// <summary>What the chest stands on.</summary>
        public SceneObject? Stage;
    }

    public Animator? ChestAnimator;
    public string AutoChestFX = "ec_chest_reveal_map_default";
    public string ManualOpenChestFX = "ec_chest_reveal_game_default";
    public string ManualIdleChestFX = "";

    public RewardChestData? ChestData { get; set; }

    public bool Opened { get; set; }

    public Action<List<IConsumable>>? OnOpened { get; set; }

    public abstract void Init(RewardChestData data);

    public abstract void Preload();

    /// <param name="onOpened">Gets the rewards when the effect reaches its opening moment.</param>
    public abstract void Open(Action<List<IConsumable>>? onOpened);

    public abstract void Intro(Action? onComplete);

    public void CleanUp() => Object.Destroy();

    [Handler]
    public void OnChestOpened() => OnOpened?.Invoke(ChestData?.Rewards ?? []);

    [Handler]
    public void OnChestFall() => Intro(null);
}
