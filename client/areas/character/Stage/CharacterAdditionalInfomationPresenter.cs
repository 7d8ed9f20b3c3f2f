/*
 * Fills the voice actor and words texts from whichever character the canvas logic holds, and lets
 * the play button set off the character's appeal.
 */
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaCharacterDetail;

/// <summary>What the character on the stage has to say, and who lends the voice.</summary>
public sealed class CharacterAdditionalInfomationPresenter : SolvanePresenterBase<CharacterDetailSpectacleTheaterCanvas>
{
    [Stored]
    public TextElement VoiceActorText { get; set; } = null!;

    [Stored]
    public TextElement CharacterWordsText { get; set; } = null!;

    [Stored]
    public Button VoicePlayButton { get; set; } = null!;

    public override void Initialize(CharacterDetailSpectacleTheaterCanvas view, SceneSharedParameters sceneShared)
    {
        view.CharacterMaster.Subscribe(master =>
        {
            // Without a voice actor the text is blank, not a bare prefix.
            VoiceActorText.Text = string.IsNullOrEmpty(master.VoiceActorName) ? "" : $"CV：{master.VoiceActorName}";
            CharacterWordsText.Text = master.Words;
        }).AddTo(LifetimeDisposables);
        // IsDucking is read through the lambda at each tap, so a change after Initialize still
        // counts.
        VoicePlayButton.OnClickAsObservable().SubscribeAppeal(() => view.IsDucking).AddTo(LifetimeDisposables);
    }
}
