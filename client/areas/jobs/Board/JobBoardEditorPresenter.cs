using Solvane.Quorin.Areas.Job.Scripts;
using Solvane.Quorin.Data.Job;

namespace Solvane.Quorin.Areas.Job.Presenters;

/// <summary>The sheet of a board: it lays out the nodes of the manager's job and the roads between them.</summary>
public sealed class JobBoardEditorPresenter : SolvanePresenterBase<JobBoardManager>
{
    private const float BoardTopMargin = 170;

    private readonly List<JobBoardLinePresenter> lines = [];
    private SceneSharedParameters shared = null!;

    [Stored]
    private UIElement cannotReleasePanel = null!;

    [Stored]
    public RectTransform LinesRoot { get; set; } = null!;

    [Stored]
    public JobBoardLinePresenter LinePrefab { get; set; } = null!;

    [Stored]
    public Panel NodesRoot { get; set; } = null!;

    [Stored]
    public JobBoardNodePresenter NodePrefab { get; set; } = null!;

    [Stored]
    public JobBoardNodePresenter JobNodePrefab { get; set; } = null!;

    public JobBoardManager Manager { get; private set; } = null!;

    /// <summary>How high the topmost node lies.</summary>
    public float NodeMaxHeight => Manager.Nodes.Values.Max(static view => view.Place.Y);

    public float BoardHight { get; private set; }

    public override void Initialize(JobBoardManager argument, SceneSharedParameters sceneShared) => (Manager, shared) = (argument, sceneShared);

    /// <summary>A job that the player doesn't have is shown as the master data tell it.</summary>
    public void Import()
    {
        var job = Manager.TargetJob;
        cannotReleasePanel.Show(!job.IsActivated);
        ClearAll();
        var nodes = job.JobBoard?.JobBoardNodes ?? [.. JobBoardNodeMasterCache.ByJobId[job.JobId].Select(static row => new JobBoardNode(row))];
        Manager.Nodes = nodes.ToDictionary(static node => node.NodeId, AddNode);
        foreach (var view in Manager.Nodes.Values)
        {
            foreach (var parent in view.Node.ParentIdsOn(job.JobId).Where(Manager.Nodes.ContainsKey))
            {
                var line = LinePrefab.SceneObject.Copy(LinesRoot).GetComponent<JobBoardLinePresenter>()!;
                line.Initialize(new(view, Manager.Nodes[parent]), shared);
                lines.Add(line);
            }
        }

        SetRectHeight();
    }

    public void Redraw()
    {
        foreach (var view in Manager.Nodes.Values)
        {
            view.SetBackGround();
        }
    }

    public void ClearAll()
    {
        ClearNodes();
        ClearLines();
    }

    public void ClearNodes() => NodesRoot.Clear();

    public void ClearLines()
    {
        lines.ForEach(static line => DestroyImmediate(line.SceneObject));
        lines.Clear();
    }

    public void SetRectHeight()
    {
        BoardHight = NodeMaxHeight + BoardTopMargin;
        GetComponent<UIElement>()!.Height.Value = Length.FromAbsolute(BoardHight);
    }

    private JobBoardNodePresenter AddNode(JobBoardNode node)
    {
        var template = node.NodeType.HasFlag(JobBoardNodeType.AdvancedJobEvolution) ? JobNodePrefab : NodePrefab;
        var view = template.SceneObject.Copy(NodesRoot.Transform).GetComponent<JobBoardNodePresenter>()!;
        view.Initialize(new(node, Manager), shared);
        return view;
    }
}
