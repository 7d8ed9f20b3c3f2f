/*
 * Keeps the state of a character creation: the present step, the name and, in an edit manager it
 * owns, the look and voice. The scene's buttons call the step methods, these write Progress, and
 * whoever subscribes to Progress redraws. At the end SubmitAsync reads the choices and passes them
 * to the tutorial.
 */
namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>
/// The numbers have gaps but must rise in the order of the steps, because the progress marks
/// compare steps with &lt; to tell what is past.
/// </summary>
public enum PlayerCreateProgress
{
    Name = 1,
    Avatar = 3,
    Voice = 4,
    Confirm = 10,
}

public static class PlayerCreateProgressExtention
{
    public static PlayerCreateProgress Next(this PlayerCreateProgress progress) => progress switch
    {
        PlayerCreateProgress.Name => PlayerCreateProgress.Avatar,
        PlayerCreateProgress.Avatar => PlayerCreateProgress.Voice,
        _ => PlayerCreateProgress.Confirm,
    };

    public static PlayerCreateProgress Prev(this PlayerCreateProgress progress) => progress switch
    {
        PlayerCreateProgress.Confirm => PlayerCreateProgress.Voice,
        PlayerCreateProgress.Voice => PlayerCreateProgress.Avatar,
        _ => PlayerCreateProgress.Name,
    };
}

/// <summary>A new player in the making: a name, a look and a voice, chosen step by step.</summary>
public sealed class PlayerCreate : DisposableLogicBase
{
    public PlayerCreate(RoleType roleType) => AvatarEditManager = new PlayerCreateAvatarEditManager(roleType).AddTo(LifetimeDisposables);

    public ReactiveProperty<PlayerCreateProgress> Progress { get; } = new(PlayerCreateProgress.Name);

    public ReactiveProperty<string> Name { get; } = new("");

    public PlayerCreateAvatarEditManager AvatarEditManager { get; }

    /// <summary>From then on every step leads straight back to the confirmation.</summary>
    public bool IsMovedConfirmOnce { get; private set; }

    public void ProgressNext()
    {
        // After the first confirmation a changed name goes from Name straight to Confirm, not to
        // Avatar. The flag is written before Progress, because subscribers read it while Progress
        // is notifying them.
        var next = IsMovedConfirmOnce ? PlayerCreateProgress.Confirm : Progress.Value.Next();
        (IsMovedConfirmOnce, Progress.Value) = (next == PlayerCreateProgress.Confirm, next);
    }

    public void ProgressPrev() => Progress.Value = Progress.Value.Prev();

    /// <summary>Leaves the present step to chance.</summary>
    public void Auto()
    {
        if (Progress.Value == PlayerCreateProgress.Avatar)
        {
            AvatarEditManager.AutoSet();
        }
        else if (Progress.Value == PlayerCreateProgress.Voice)
        {
            AvatarEditManager.AutoSetVoiceId();
        }
    }

    /// <summary>Hands the choices to the tutorial, which goes on with them.</summary>
    public IObservable<Unit> SubmitAsync()
    {
        // The look is a copy of the one for the present sex; the other sex's look isn't handed
        // over.
        var (tutorial, look) = (ApplicationContext.Current.Tutorial!, AvatarEditManager.GetResponse());
        tutorial.SetUserSettting(
            Name.Value, AvatarEditManager.RoleType, look.AvatarSex, look.AvatarFaceId, look.AvatarEyeColorId, look.AvatarHairId, look.AvatarHairColorId, look.VoiceId);
        return tutorial.UpdateNextMainTutorial();
    }
}
