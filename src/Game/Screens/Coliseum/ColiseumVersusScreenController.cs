/*
 * Fills the player's side from local data and the opponent's side from Config and the stored
 * progress, then plays an intro and an outro clip and closes itself. Init starts all of this.
 * Other code can poll IsFinished, which turns true after Close has been called and does not go
 * back.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Presents both players and their parties before a coliseum battle.</summary>
public sealed class ColiseumVersusScreenController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>
        /// Empty leaves the opponent's side unfilled; the clips play all the same.
        /// </summary>
        public string ColiseumId = "";
        public string OpponentId = "";
        public List<UserMercenary> OpponentMercs = [];
    }

    public const string ANIM_STATE_INTRO = "ColiseumVSIntro";
    public const string ANIM_STATE_OUTRO = "ColiseumVSOutro";

    [Stored] private ClipPlayer _Anim = null!;
    [Stored] private PlayerInfoWidget _PlayerInfo = null!;
    [Stored] private GuildInfoWidget _PlayerGuildInfo = null!;
    [Stored] private UICharacterPartyView _PlayerPartyView = null!;
    [Stored] private PlayerInfoWidget _OpponentInfo = null!;
    [Stored] private GuildInfoWidget _OpponentGuildInfo = null!;
    [Stored] private UICharacterPartyView _OpponentPartyView = null!;

    private bool _finished;

    public void Init(Config config)
    {
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        var player = UserInfo.GetLocalUserInfo();
        _PlayerInfo.Init(player, false);
        _PlayerGuildInfo.Init(player);
        _PlayerPartyView.Init(coliseums.GetCurrentParty(includeEmpty: false), cardsInteractable: false, 3, 3, null);
        if (config.ColiseumId != "")
            ShowOpponent(config, coliseums.UserColiseum.GetUserColiseumProgress(config.ColiseumId));
        Run(Play());
    }

    public bool IsFinished() => _finished;

    private void ShowOpponent(Config config, UserColiseumProgress? progress)
    {
        // Null if there is no progress or the id is not in its list. The info widgets then get
        // null, while the party still comes from Config.
        var opponent = progress?.Opponents.Find(candidate => candidate.OpponentId == config.OpponentId);
        _OpponentInfo.Init(opponent?.OpponentInfo, false);
        _OpponentGuildInfo.Init(opponent?.OpponentInfo);
        _OpponentPartyView.Init(new UICharacterPartyView.Config
        {
            mercenaries = [.. config.OpponentMercs],
            IsUserMercenary = false,
            userTalismans = opponent?.Talismans,
        });
    }

    private IEnumerator<Wait> Play()
    {
        // One clip at a time: the outro starts only when the intro is found to have ended.
        foreach (string clip in (string[])[ANIM_STATE_INTRO, ANIM_STATE_OUTRO])
        {
            _Anim.Play(clip);
            while (_Anim.IsPlaying(clip))
                yield return Wait.Frame;
        }
        // Close comes first, so whoever sees IsFinished turn true knows that closing has already
        // been asked for.
        Close();
        _finished = true;
    }
}
