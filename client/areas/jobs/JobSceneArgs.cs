using Solvane.Quorin.Areas.Deck.Scripts;
namespace Solvane.Quorin.Areas.Job.Scenes;

using Solvane.Quorin.Areas.Job.Scripts;

public sealed class JobBoardSceneArgs() : SceneArgsBase(SceneNames.JobBoard)
{
    /// <summary>0 for the job of the current deck.</summary>
    public int TargetJobId { get; set; }

    /// <summary>Without one the current deck is meant.</summary>
    public PlayerDeck? TargetDeck { get; set; }

    public bool CanChangeRole { get; set; }

    /// <summary>A node that is to be lit when the board opens, or 0.</summary>
    public int ActivatedNodeId { get; set; }

    public bool IsAutoActivation { get; set; }

    public bool IsLobbyDeckModifying { get; set; }
}

public sealed class JobTreeSceneArgs() : SceneArgsBase(SceneNames.JobTree)
{
    /// <summary>Whether the trees of the other roles can be seen too.</summary>
    public bool CanChangeRole { get; set; }

    /// <inheritdoc cref="JobBoardSceneArgs.TargetDeck"/>
    public PlayerDeck? TargetDeck { get; set; }

    public bool IsLobbyDeckModifying { get; set; }

    /// <summary>Whether a tap on a job leads straight to its board.</summary>
    public bool IsBoardChange { get; set; }
}

public sealed class JobDetailSceneArgs() : SceneArgsBase(SceneNames.JobDetail)
{
    public required Job TargetJob { get; set; }

    /// <inheritdoc cref="JobBoardSceneArgs.TargetDeck"/>
    public PlayerDeck? TargetDeck { get; set; }

    public bool CanChangeRole { get; set; }

    public bool IsLobbyDeckModifying { get; set; }

    /// <summary>Whether the job's board takes the place of the detail instead of lying over it.</summary>
    public bool IsStackOperationNone { get; set; }
}

public sealed class JobSkillListSceneArgs() : SceneArgsBase(SceneNames.JobSkillList)
{
    public required Job TargetJob { get; set; }

    /// <summary>All that the job's owner has, as their boards may serve it too. The player's, unless it is somebody else's.</summary>
    public IEnumerable<Job> Jobs { get; set; } = ApplicationContext.Current.User.JobInfo.Jobs.Values;
}

public sealed class JobChangePopupSceneArgs() : PopupSceneArgsBase(SceneNames.JobChangePopup)
{
    public required Job TargetJob { get; set; }

    /// <inheritdoc cref="JobBoardSceneArgs.TargetDeck"/>
    public PlayerDeck? TargetDeck { get; set; }

    public bool FromJobBoard => Manager is not null;

    /// <summary>That of the board which has just released the job.</summary>
    public JobBoardManager? Manager { get; set; }
}

public sealed class JobReleaseSceneArgs(JobBoardManager manager, Job newJob) : SceneArgsBase(SceneNames.JobRelease)
{
    public JobBoardManager Manager => manager;

    public Job NewJob => newJob;

    /// <summary>Whether the player is asked at once to take the job.</summary>
    public bool IsFollowed { get; set; }
}

public sealed class JobDecideRouteSceneArgs() : PopupSceneArgsBase<JobBoardNextJobRouteType>(SceneNames.JobDecideRoute)
{
    /// <summary>0 where no job waits.</summary>
    public int NextJobIdLeft { get; set; }

    public int NextJobIdRight { get; set; }
}

/// <summary>Each kind of node has a popup of its own.</summary>
public abstract class JobBoardSkillPopupSceneBaseArgs(string sceneName) : PopupSceneArgsBase(sceneName)
{
    public JobBoardNode Node { get; set; } = null!;

    public JobBoardManager Manager { get; set; } = null!;
}

public sealed class JobBoardCommandSkillPopupSceneArgs() : JobBoardSkillPopupSceneBaseArgs(SceneNames.JobBoardCommandSkillPopup);

public sealed class JobBoardCommandSkillDetailPopupSceneArgs() : JobBoardSkillPopupSceneBaseArgs(SceneNames.JobBoardCommandSkillDetailPopup);

public sealed class JobBoardSpSkillPopupSceneArgs() : JobBoardSkillPopupSceneBaseArgs(SceneNames.JobBoardSPSkillPopup);

public sealed class JobBoardLockPopupSceneArgs() : JobBoardSkillPopupSceneBaseArgs(SceneNames.JobBoardLockPopup);

public sealed class JobBoardNextJobPopupSceneArgs(int showJobId) : JobBoardSkillPopupSceneBaseArgs(SceneNames.JobBoardNextJobPopup)
{
    public int ShowJobId => showJobId;
}

public sealed class JobBoardOtherSkillPopupSceneArgs() : JobBoardSkillPopupSceneBaseArgs(SceneNames.JobBoardOtherSkillPopup);

public sealed class JobBoardSkillConfirmPopupSceneArgs() : PopupSceneArgsBase(SceneNames.JobBoardSkillConfirmPopup)
{
    public int TargetNodeId { get; set; }

    /// <summary>All that are lit on the way there.</summary>
    public required JobBoardNode[] Nodes { get; set; }

    public required JobBoardManager Manager { get; set; }

    public string SkillName => Manager.Nodes[TargetNodeId].SkillName;

    /// <summary>Whether the server has proposed the nodes; otherwise the node's own popup lies below.</summary>
    public bool IsAutoConfirmation { get; set; }
}
