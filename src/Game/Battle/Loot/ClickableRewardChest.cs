/*
 * Takes a reward chest from set-up to the moment its rewards are handed over. Init stores the
 * data, attaches the chest to its stage and preloads the opening effect, while UpdateModel
 * supplies the model and animator that Intro and Open then use if there are any. Intro shows the
 * chest and broadcasts that it is ready once it has landed. Open plays the effect with this object
 * as its listener, and the rewards reach the caller through OnChestOpened of the base class.
 */
using System.Numerics;
using Brask.Client;
using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>A reward chest that waits for the player's click.</summary>
public sealed class ClickableRewardChest : RewardChestBase
{
    public const string OPEN_ANIM_TRIGGER = "chest_open";
    public const string INTRO_ANIM_TRIGGER = "chest_intro";

    private const string DEFAULT_CHEST = "chest_bronze";

    public SceneObject? ChestModel;

    // Hidden until the chest drops in.
    private Renderer? modelRenderer;

    public void UpdateModel(SceneObject? model)
    {
        if (model == null)
            return;
        ChestModel = model;
        model.SetParent(Object);
        model.Transform.WorldPosition = Vector3.Zero;
        model.Transform.LocalScale = Vector3.One;
        ChestAnimator = model.Get<Animator>();
        modelRenderer = model.GetInChildren<Renderer>();
        // Intro enables the renderer again, so the model has to be set before Intro runs in order
        // to be seen.
        modelRenderer?.Enabled = false;
    }

    public override void Init(RewardChestData data)
    {
        ChestData = data;
        if (data.ChestID == "")
            data.ChestID = DEFAULT_CHEST;
        // An empty list passes. Null ends the set-up before the chest is attached or its effect
        // preloaded, although ChestData is already stored.
        if (data.Rewards == null)
        {
            LogManager.LogError("Could not initialize reward chest because rewards are null!");
            return;
        }
        if (data.Stage == null)
        {
            LogManager.LogError("Could not initialize reward chest because the stage is missing!");
            return;
        }
        Object.GetOrAdd<FXRewardChestEventListener>();
        Object.SetParent(data.Stage);
        Transform.LocalRotation = Quaternion.Identity;
        Preload();
    }

    public override void Preload() => FXManager.Instance.PreloadFX(ManualOpenChestFX, AssetManager.AssetStorage.TEMPORARY);

    public override void Intro(Action? onComplete)
    {
        // An opened chest skips onComplete too, so a caller must not wait for it in that case.
        if (Opened)
            return;
        modelRenderer?.Enabled = true;
        Object.Active = true;
        Transform.LocalPosition = Vector3.Zero;
        ChestModel?.Active = true;
        ChestModel?.Transform.LocalPosition = Vector3.Zero;
        AudioManager.PlayIdFromAudioBank("battle_chestdrop");
        // Without an animator the chest lands at once: the broadcast and onComplete both run
        // before Intro returns.
        if (ChestAnimator == null)
            OnLanded();
        else
            Run(ChestAnimator.TriggerWithCallback(INTRO_ANIM_TRIGGER, OnLanded));

        void OnLanded()
        {
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.CLICKABLE_CHEST_READY);
            onComplete?.Invoke();
        }
    }

    public override void Open(Action<List<IConsumable>>? onOpened)
    {
        // Opened is set before the effect starts, so a second click is dropped with its callback
        // and can't replace the first one.
        if (Opened)
            return;
        (Opened, OnOpened) = (true, onOpened);
        ChestAnimator?.SetTriggerIgnore(OPEN_ANIM_TRIGGER);
        var effect = FXManager.Instance.LoadFX(ManualOpenChestFX, ChestData?.Stage, AssetManager.AssetStorage.TEMPORARY, useFXCache: true);
        if (effect == null)
        {
            // Without the effect nobody would send the message, and the rewards would never come.
            OnChestOpened();
            return;
        }
        effect.loop = false;
        effect.Play(listener: Object);
    }
}
