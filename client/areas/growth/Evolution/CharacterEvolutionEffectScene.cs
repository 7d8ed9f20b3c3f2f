/*
 * Plays the evolution show: the old and the new figure, the materials in a ring and a panel with
 * what was gained. Enter resets the state, fills the panel, builds figures and icons, and starts
 * the animator once they are all ready. The event player's signals then drive the panel and the
 * appeal, while the state watch unlocks the end button. Whatever belongs to one showing is held in
 * the show field and released by Leave.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.Spectacle;

namespace Solvane.Quorin.Areas.Character.Scenes;

using Solvane.Quorin.Areas.Character.Scripts;

public sealed class CharacterEvolutionEffectSceneArgs() : SceneArgsBase(SceneNames.CharacterEvolutionEffect)
{
    public int BeforCharacterId { get; set; }

    public int AfterCharacterId { get; set; }

    public int[] MaterialIds { get; set; } = [];
}

/// <summary>The show of an evolution. A tap at its end leads to the evolved character.</summary>
public sealed class CharacterEvolutionEffectScene : SolvaneSceneBase
{
    private const int FadeFrames = 6;
    private const float QuietMusic = 0.2f;
    private const float MusicFadeSeconds = 1;
    private const float RingRadius = 2.3f;

    /// <summary>
    /// Holds what lasts from Enter to Leave: the state handler and both figures.
    /// </summary>
    private readonly CompositeDisposable show = [];
    /// <summary>
    /// Kept in a field because the appeal signal, subscribed once for the scene's lifetime, needs
    /// the figure of the present showing.
    /// </summary>
    private SpectacleCharacter? afterFigure;
    private bool isAnimationEnd;

    [Stored]
    public Animator BaseAnimator { get; set; } = null!;

    [Stored]
    public Transform BeforCharacterRoot { get; set; } = null!;

    [Stored]
    public Transform AfterCharacterRoot { get; set; } = null!;

    [Stored]
    public SpriteRenderer[] MaterialSprites { get; set; } = [];

    /// <summary>Each carries one of the sprites.</summary>
    [Stored]
    public SceneObject[] MaterialEffects { get; set; } = [];

    [Stored]
    public Button EndButton { get; set; } = null!;

    [Stored]
    public CharacterEvolutionEffectEventPlayer EventPlayer { get; set; } = null!;

    [Stored]
    public CanvasGroup InfomationPanel { get; set; } = null!;

    [Stored]
    public CharacterNamePresenter CharacterName { get; set; } = null!;

    [Stored]
    public TextElement BeforLevelText { get; set; } = null!;

    [Stored]
    public TextElement AfterLevelText { get; set; } = null!;

    [Stored]
    public UIElement SpSkillPanel { get; set; } = null!;

    [Stored]
    public DynamicImage SpSkillIcon { get; set; } = null!;

    [Stored]
    public TextElement SpSkillNameText { get; set; } = null!;

    /// <summary>The first SSR character that evolves.</summary>
    protected override object DefaultArg
    {
        get
        {
            // The result goes from the first stage straight to the last, so a character with
            // stages 0, 1 and 2 is shown going from 0 to 2. First throws if no group has several
            // stages and starts at SSR.
            var stages = CharacterMasterCache.All.GroupBy(static stage => stage.CharacterGroupId)
                .First(static group => group.Count() > 1 && group.First().Rank == CharacterRank.SSR)
                .OrderBy(static stage => stage.EvolutionCount)
                .ToArray();
            return new CharacterEvolutionEffectSceneArgs
            {
                BeforCharacterId = stages[0].CharacterId,
                AfterCharacterId = stages[^1].CharacterId,
                MaterialIds = [.. AccessoryMaterialMasterCache.All.Take(3).Select(static material => material.AccessoryMaterialId)],
            };
        }
    }

    private CharacterEvolutionEffectSceneArgs Args => (CharacterEvolutionEffectSceneArgs)RawArg!;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        (isAnimationEnd, InfomationPanel.Alpha, EventPlayer.CharacterId) = (false, 0, Args.AfterCharacterId);
        // Both characters are built from their IDs, so the panel compares what the stages offer.
        ShowGains(new(Args.BeforCharacterId), new(Args.AfterCharacterId));
        var watch = BaseAnimator.GetBehaviour<StateWatch>()!;
        watch.Entered += End;
        // Without this, a second Enter would leave the earlier handler attached to the watch.
        Disposable.Create(() => watch.Entered -= End).AddTo(show);
        // The music stays quiet until Leave resets the volume.
        SolvaneAudioPlayer.SetCategoryVolume(Category.Bgm, QuietMusic, MusicFadeSeconds);

        afterFigure = new(Args.AfterCharacterId, withEffect: true);
        return base.Enter(options)
            .SelectMany(_ => Observable.WhenAll(
            [
                BuildFigure(new(Args.BeforCharacterId, withEffect: true), BeforCharacterRoot),
                BuildFigure(afterFigure, AfterCharacterRoot),
                .. PlaceMaterials(Args.MaterialIds),
            ]))
            .Do(_ => BaseAnimator.SetTrigger("Active"));

        void End(Animator animator, StateInfo state, int layer) => isAnimationEnd = true;
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        // Clear disposes the contents but leaves the container usable. After Dispose, anything
        // that the next Enter adds would be disposed at once.
        show.Clear();
        SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, MusicFadeSeconds);

        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        show.AddTo(LifetimeDisposables);
        EventPlayer.OnShowInfomationWindow.SelectMany(_ => Fade(isIn: true)).Subscribe().AddTo(LifetimeDisposables);
        EventPlayer.OnAppeal.SelectMany(_ => afterFigure!.AppealAsync()).Subscribe().AddTo(LifetimeDisposables);
        // Taps before the animation's end are dropped here.
        EndButton.OnClickAsObservable().Where(_ => isAnimationEnd).SubscribeWithCondition(CanUserInput, _ =>
        {
            var groupId = CharacterMasterCache.ByCharacterId[Args.AfterCharacterId].CharacterGroupId;
            // Fade gives a single value, after its last frame, so navigation starts once and with
            // the panel already invisible.
            return Fade(isIn: false).SelectMany(_ =>
                NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(groupId) { IsEvolutionResult = true }, SceneStackOperation.None));
        }).AddTo(LifetimeDisposables);
    }

    private void ShowGains(Character before, Character after)
    {
        // The texts show the level caps of the two stages, not the character's present level.
        CharacterName.UpdateCharacter(after);
        (BeforLevelText.Text, AfterLevelText.Text) = ($"{before.CurrentMaxLevel}", $"{after.CurrentMaxLevel}");
        // Finds the first support skill that has no equal in the earlier stage. If there is none,
        // the skill panel is hidden.
        var gained = after.SupportSkills.FirstOrDefault(skill => !before.SupportSkills.Any(skill.IsSameAs));
        SpSkillPanel.Show(gained is not null);
        if (gained is not null)
        {
            SpSkillNameText.Text = gained.Name;
            SpSkillIcon.Bind(gained.GetIcon());
        }
    }

    /// <summary>The materials stand in a ring around the character.</summary>
    private IEnumerable<IObservable<Unit>> PlaceMaterials(int[] ids)
    {
        // An ID needs a sprite to be shown on, so IDs beyond the number of sprites are ignored.
        // Effects from count upwards are switched off.
        var count = Math.Min(ids.Length, MaterialSprites.Length);
        foreach (var (index, place) in MaterialEffects.Index())
        {
            place.SetActive(index < count);
            if (index < count)
            {
                // SinCos gives the sine first, so x is the sine and y the cosine. The ring starts
                // at the top and runs clockwise: of 4 materials, index 0 stands at (0, 2.3) and
                // index 1 at (2.3, 0).
                var (x, y) = MathF.SinCos(MathF.Tau * index / count);
                place.Transform.LocalPosition = new Vector3(x, y, 0) * RingRadius;
                // Take(1) completes the stream after the first sprite. WhenAll in Enter waits for
                // completion, so an icon stream that stayed open would keep the animation from
                // starting.
                yield return IconResources.GetIconWithFrameSpriteAsync(AccessoryMaterialMasterCache.ByAccessoryMaterialId[ids[index]])
                    .Take(1)
                    .Do(sprite => MaterialSprites[index].Sprite = sprite)
                    .ToUnit();
            }
        }
    }

    /// <summary>
    /// The figure joins show before the build begins, so leaving in the middle of loading disposes
    /// it too.
    /// </summary>
    private IObservable<Unit> BuildFigure(SpectacleCharacter figure, Transform place) => figure.AddTo(show)
        .BuildAsync(Layer.Effect, SortingLayer.Default, -1, isLocked: false)
        .Do(_ =>
        {
            // The figure doesn't keep its world position, so it takes its place from the root that
            // it is put under.
            figure.SkeletonObject!.Transform.SetParent(place, keepWorldPlace: false);
            figure.SkeletonObject.RootPosition = default;
            figure.Wait();
        });

    /// <summary>
    /// Fading in sets the alpha to 1/6 on the first frame and 6/6 on the last; fading out goes from
    /// 5/6 to 0. TakeLast(1) holds back the steps between, so a chained SelectMany runs once, not
    /// six times. Nothing moves until someone subscribes.
    /// </summary>
    private IObservable<Unit> Fade(bool isIn) => Observable.EveryStep()
        .Take(FadeFrames)
        .Select((_, frame) => InfomationPanel.Alpha = (isIn ? frame + 1f : FadeFrames - frame - 1f) / FadeFrames)
        .TakeLast(1)
        .ToUnit();
}
