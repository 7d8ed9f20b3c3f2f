using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.Scripting;

namespace Client.Tests.Story;

public sealed class ScriptingTests
{
    private readonly InterpreterContext context = new(new());

    public ScriptingTests() => ScriptingOperations.Register(context.OperationRegistry);

    [Theory]
    [InlineData("\t\tSay\ta", "Say|a")]
    [InlineData("Say\t\tb\t\t \r\n", "Say||b")]
    [InlineData("  # note\n\n\u3000Say\t\"a\\nb\"", "Say|\"a\nb\"")]
    [InlineData("Sa\\ny\t\\\\n", "Sa\\ny|\\\n")]
    public void Rows_are_read_cell_by_cell(string text, string cells)
    {
        var row = Assert.Single(ScriptingScriptParser.ParseScript(text));

        Assert.Equal(cells, string.Join('|', [row.Name, .. row.Arguments]));
    }

    [Theory]
    [InlineData("Sub\t5\t3", 2.0)]
    [InlineData("Add\t1\t2\nConstValue\tSystem.Double\t4\nReturn\nDiv.2", 0.75)]
    [InlineData("ConstValue\tSystem.Int32\t7\nStoreLocal\ta\nAdd\t1\t1\nLoadLocal\ta", 7)]
    [InlineData("LoadArg\t0", "燈")]
    public void A_run_gives_what_lies_on_top_of_its_stack(string script, object expected) => Assert.Equal(expected, Run(script).Await());

    [Theory]
    [InlineData("Await", "Operation 'Await.0' is not found.")]
    [InlineData("Add\t1\t", "Operation 'Add.1' is not found.")]
    [InlineData("Add\tone\t2", "'one'")]
    [InlineData("Return", "戻り値がスタックにありません")]
    [InlineData("ConstValue\tSystem.Int32\t1\nConstValue\tSystem.Int32\t2\nAdd.2", "story.1: Add (+2)")]
    [InlineData("ConstValue\tSystem.String\t燈\nAwait.1", "値: 燈")]
    [InlineData("ConstValue\tSystem.Uri\tfile:///secret", "エラーが発生しました。")]
    public void A_faulty_script_tells_what_is_wrong(string script, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Run(script).Await()).Message);

    [Fact]
    public void A_run_waits_for_all_that_it_joins_and_stops_when_nobody_listens()
    {
        const string Script = "WaitOperation\t500\nWaitOperation\t2000\nWhenAll.2\nAwait.1\nAdd\t1\t1\nStoreGlobal\tfirst\nWaitOperation\t1000\nAwait.1\nAdd\t1\t1\nStoreGlobal\tsecond";
        var run = Run(Script).Subscribe();

        Player.Play(1.8f);
        Assert.Empty(context.GlobalVars);
        Player.Play(0.5f);
        run.Dispose();
        Player.Play(2);

        Assert.Equal(["first"], context.GlobalVars.Keys);
        Assert.Null(context.Frame.Parent);
    }

    [Theory]
    [InlineData(4, 9, "3/9 (33% 進度)")]
    [InlineData(1, 0, "0/0 (0% 進度)")]
    public void Progress_is_told_as_a_share(int current, int total, string text) =>
        Assert.Equal(text, new ScenarioProgress { Current = { Value = current }, Total = { Value = total } }.FormattedText.Value);

    private IObservable<object?> Run(string script) => context.OperationRegistry
        .RegisterFunction("story", [new("word", typeof(string))], typeof(object), ScriptingScriptParser.ParseScript(script).ToScriptingInstructions(context.OperationRegistry))(context, ["燈"]);
}
