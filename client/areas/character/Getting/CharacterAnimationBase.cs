using System.Collections;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Responses.Gacha;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>
/// Brings a character whom the player has got onto the screen, in an effect that shows the stage, and takes them away again.
/// </summary>
public abstract class CharacterAnimationBase : TalmetBehaviour
{
    private const float FadeSeconds = 0.2f;
    private const float FanfareFadeSeconds = 0.3f;
    private const string Exit = "Exit";

    /// <summary>The character is there.</summary>
    private static readonly string[] endStates = ["Idle", "Idle_SSR"];

    private readonly Subject<Unit> appeals = new();
    private EffectController? characterEffect;
    private SolvaneAudioPlayback? fanfare;

    [Stored]
    public PanelBase CharacterPanel { get; set; } = null!;

    /// <summary>Words about the character. They come when the effect has room for them.</summary>
    [Stored]
    public PanelBase? CharacterInfo { get; set; }

    /// <summary>The template of the effect.</summary>
    [Stored]
    public SceneObject? CharacterEffect { get; set; }

    [Stored]
    public CharacterNamePresenter? CharacterName { get; set; }

    public static int ConvertCharacterRankToRarity(int rank) => rank / 100;

    /// <summary>The character shall show off.</summary>
    public IObservable<Unit> OnAppeal() => appeals;

    /// <summary>Gives one value when the character is there.</summary>
    /// <param name="effectRoot">What the effect is put below.</param>
    /// <param name="layer">The sorting layer of the screen, whose order is added to that of the effect's parts.</param>
    public IObservable<Unit> AppearAnimation(int rank, SceneObject effectRoot, SortingLayer layer, int sortingOrderOffset) =>
        Observable.FromRoutine(() => Appear(rank, effectRoot, layer, sortingOrderOffset));

    /// <summary>Gives one value when the character has gone.</summary>
    public IObservable<Unit> DisAppearAnimation() => Observable.FromRoutine(DisAppear);

    /// <summary>Names the character. Call it before they appear.</summary>
    public virtual void SetGachaCharacter(ICharacterGetResult characterResult) =>
        CharacterName.Alive()?.UpdateCharacter(CharacterMasterCache.ByCharacterId[characterResult.SolvaneObject!.ObjectId]);

    protected abstract bool IsFirstGet();

    protected abstract bool IsSkillLevelUp();

    protected abstract bool IsSkillMax();

    protected override void Dispose(bool disposing)
    {
        Destroy(characterEffect.Alive()?.SceneObject);
        characterEffect = null;
        base.Dispose(disposing);
    }

    private static IEnumerator WaitFor(Animator animator, string[] states)
    {
        var known = Array.FindAll(states, state => animator.HasState(0, NameHash.Of(state)));
        while (known.Length > 0 && animator.IsAlive && !Array.Exists(known, state => animator.GetCurrentState().IsName(state)))
        {
            yield return null;
        }
    }

    private IEnumerator Appear(int rank, SceneObject effectRoot, SortingLayer layer, int sortingOrderOffset)
    {
        var isRarest = IsFirstGet() && rank == (int)CharacterRank.SSR;
        fanfare = SolvaneAudioPlayer.Jingle.Play(isRarest ? "jingle009" : IsFirstGet() ? "jingle008" : "jingle007");
        if (CharacterEffect.Alive() is not { } template)
        {
            yield break;
        }

        characterEffect = template.Copy(effectRoot.Transform).GetComponent<EffectController>()!;
        (characterEffect.SortingLayer, characterEffect.SortingOrderOffset) = (layer, sortingOrderOffset);
        CharacterInfo.Alive()?.SceneObject.GetOrAddComponent<CanvasGroup>().Alpha = 0;
        if (characterEffect.Animators.FirstOrDefault().Animator is not { } animator)
        {
            yield break;
        }

        var cues = characterEffect.SceneObject.GetComponentInChildren<GachaResultGetController>()!;
        cues.CharacterRoot.Texture = SpectacleTheater.Current.TheaterCamera.TargetTexture;
        cues.OnShowInfo.Subscribe(_ => FadeInfo(0, 1)).AddTo(LifetimeDisposables);
        cues.OnHideInfo.Subscribe(_ => FadeInfo(1, 0)).AddTo(LifetimeDisposables);
        cues.OnAppeal.Subscribe(appeals).AddTo(LifetimeDisposables);
        animator.SetInteger("AppearType", isRarest ? 1 : 0);
        animator.SetBool("ActivateNew", IsFirstGet());
        animator.SetBool("SkillLevelUp", IsSkillLevelUp());
        animator.SetBool("SkillMax", IsSkillMax());
        animator.SetInteger("Rarity", ConvertCharacterRankToRarity(rank));
        if (isRarest)
        {
            SolvaneAudioPlayer.SE.Play("SE_0939");
        }

        animator.SetTrigger("Appear");
        yield return WaitFor(animator, endStates);
    }

    private IEnumerator DisAppear()
    {
        fanfare?.Stop(FanfareFadeSeconds);
        if (characterEffect.Alive()?.Animators.FirstOrDefault().Animator is { } animator)
        {
            animator.SetTrigger("Disappear");
            yield return WaitFor(animator, [Exit]);
        }
    }

    private void FadeInfo(float from, float to)
    {
        if (CharacterInfo.Alive() is { } info)
        {
            info.SceneObject.GetOrAddComponent<CanvasGroup>();
            TweenCanvasGroupAlpha.Add(info.SceneObject, FadeSeconds, to).From = from;
        }
    }
}

/// <summary>For a character whom the player has for the first time.</summary>
public sealed class CharacterFirstGetAnimation : CharacterAnimationBase
{
    /// <summary>What the character says.</summary>
    [Stored]
    public TextElement? WordsText { get; set; }

    public override void SetGachaCharacter(ICharacterGetResult characterResult)
    {
        base.SetGachaCharacter(characterResult);
        WordsText.Alive()?.Text = CharacterMasterCache.ByCharacterId[characterResult.SolvaneObject!.ObjectId].Words;
    }

    protected override bool IsFirstGet() => true;

    protected override bool IsSkillLevelUp() => false;

    protected override bool IsSkillMax() => false;
}
