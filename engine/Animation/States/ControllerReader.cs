/*
 * Turns a content file into an AnimatorController; the root tag decides between an override, a
 * single clip and a full controller. A full one reads its parameters first and then each layer in
 * two passes: ReadStates collects all machines and states, and only then does ReadLayer resolve
 * ways and behaviours, since a way may name a state further down. The lists of machines and states
 * serve one layer at a time, while the parameters grow through the whole file. Conditions keep an
 * index into the parameters, so entries may only be appended.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// Reads a controller file. <c>&lt;State name="Open" clip="Open"&gt;</c> holds its ways out,
/// <c>&lt;To state="Idle" when="Close, Grade = 2" after="1" fade=".1"/&gt;</c>, and its behaviours. The first state is the default.
/// </summary>
internal sealed class ControllerReader
{
    private const string FirstLayer = "Base Layer";

    private static readonly string[] ParameterTags = Enum.GetNames<ParameterType>();
    private readonly List<ControllerParameter> parameters = [];
    private readonly List<(ContentNode Node, ControllerMachine Machine)> machines = [];
    private readonly List<ControllerState> states = [];

    private ControllerReader()
    {
    }

    public static AnimatorController Read(ContentFile file)
    {
        var root = ContentNode.Read(file);
        return root.Tag switch
        {
            "Override" => OverrideReader.Read(root),
            "Clip" => PlayOnly(root, root.Load<AnimationClip>(file.Path)),
            _ => new ControllerReader().Read(root),
        };
    }

    /// <summary>Makes a controller of a single clip, for things that do only one thing.</summary>
    private static AnimatorController PlayOnly(ContentNode root, AnimationClip clip)
    {
        var machine = new ControllerMachine(FirstLayer, FirstLayer, null);
        // Being final, the state may stop at the end of its clip without a dead-end warning or an
        // Exit.
        machine.Default = new(clip.Name, machine, root) { Clip = clip, IsFinal = true };
        return new() { Name = clip.Name, AllLayers = [new(FirstLayer, 1, machine, [machine.Default], [])] };
    }

    private static string NameOf(ContentNode root) => Path.GetFileName(root.File.Path);

    private AnimatorController Read(ContentNode root)
    {
        root.Expect("Controller", "byName");
        foreach (var node in root.Children.Where(node => ParameterTags.Contains(node.Tag)))
        {
            node.Expect(node.Tag, "name", "value");
            var type = Enum.Parse<ParameterType>(node.Tag);
            // Values are kept as floats whatever the type: a Bool that is true becomes 1,
            // otherwise 0.
            parameters.Add(new(node.Require("name"), type, type == ParameterType.Bool ? (node.Read<bool>("value") ? 1 : 0) : node.Read<float>("value")));
        }

        var layers = new List<ControllerLayer>();
        if (root.Children.Any(node => node.Tag is "State" or "Machine"))
        {
            layers.Add(ReadLayer(root, FirstLayer, 1));
        }

        foreach (var node in root.Children.Where(node => node.Tag == "Layer"))
        {
            node.Expect("Layer", "name", "weight");
            layers.Add(ReadLayer(node, node.Require("name"), node.Read("weight", 1f)));
        }

        if (layers.Count == 0)
        {
            throw root.Error("A controller needs a <State>.");
        }

        // The report follows ways and reads HasWayOut, so it has to wait until the layers are
        // complete.
        if (!root.Read<bool>("byName"))
        {
            layers.ForEach(LostStates.Report);
        }

        return new() { Name = NameOf(root), Parameters = parameters, AllLayers = [.. layers] };
    }

    private ControllerLayer ReadLayer(ContentNode node, string name, float weight)
    {
        // The finished layers hold copies of the states, so clearing is harmless to them.
        // Parameters stay, so a trigger that one layer adds through "on" is known to the next.
        machines.Clear();
        states.Clear();
        var root = ReadStates(node, name, name, null);
        foreach (var (machineNode, machine) in machines)
        {
            // A machine's own ways are searched from its parent, because their targets lie beside
            // the machine and not in it. The layer's root has no parent and so leads nowhere.
            machine.Onward = machine.Parent is null ? [] : ReadWays(machineNode, machine.Parent);
            machine.Behaviours = ReadBehaviours(machineNode);
        }

        ControllerTransition[] fromAny = [.. machines.SelectMany(entry => ReadWaysFromAny(entry.Node, entry.Machine))];

        foreach (var state in states)
        {
            state.Transitions = ReadWays(state.Node, state.Machine);
            state.Behaviours = ReadBehaviours(state.Node);
            // A way from any state that only leads back to this one is no way out. This is why
            // fromAny must be complete before the loop.
            state.HasWayOut = state.Transitions.Length > 0
                || Array.Exists(fromAny, way => way.Target != state);
        }

        return new(name, weight, root, [.. states], fromAny);
    }

    private ControllerMachine ReadStates(ContentNode owner, string name, string path, ControllerMachine? parent)
    {
        var machine = new ControllerMachine(name, path, parent);
        // Added before its children, so outer machines come before inner ones. That order also
        // decides which ways from any state are tried first.
        machines.Add((owner, machine));
        ControllerState? first = null;
        foreach (var node in owner.Children)
        {
            if (node.Tag == "State")
            {
                var state = ReadState(node, machine);
                // The hash covers the whole path, so "Base Layer.A.Open" and "Base Layer.B.Open"
                // may both exist, but not two of either.
                if (states.Any(other => other.PathHash == state.PathHash))
                {
                    throw node.Error($"There are two states '{state.Name}'.");
                }

                states.Add(state);
                first ??= state;
            }
            else if (node.Tag == "Machine")
            {
                node.Expect("Machine", "name");
                var inner = ReadStates(node, node.Require("name"), $"{path}.{node.Require("name")}", machine);
                first ??= inner.Default;
            }
        }

        // The first entry in file order wins, even if it is a machine: with machine A holding X,
        // followed by state Y, the default is X.
        machine.Default = first ?? throw owner.Error($"<{owner.Tag}> needs a <State>.");
        return machine;
    }

    private ControllerState ReadState(ContentNode node, ControllerMachine machine)
    {
        node.Expect("State", "name", "clip", "speed", "start", "final", "on");
        // "on" declares its trigger by itself. If a parameter of that name exists already, it is
        // used with its own type.
        if (node["on"] is { } trigger && parameters.TrueForAll(known => known.Name != trigger))
        {
            parameters.Add(new(trigger, ParameterType.Trigger, 0));
        }

        return new(node.Require("name"), machine, node)
        {
            Clip = node["clip"] is { } clip ? node.Load<AnimationClip>(clip) : null,
            Speed = node.Read("speed", 1f),
            StartsAnywhere = node["start"] switch
            {
                null => false,
                "anywhere" => true,
                var other => throw node.Error($"A state can start 'anywhere', not '{other}'."),
            },
            IsFinal = node.Read<bool>("final"),
        };
    }

    /// <summary>
    /// Explicit ways come first, then one for each state of this machine with "on": taken at any
    /// moment and without a fade.
    /// </summary>
    private IEnumerable<ControllerTransition> ReadWaysFromAny(ContentNode node, ControllerMachine machine) =>
        node.Children.Where(child => child.Tag == "FromAny").SelectMany(child => ReadWay(child, machine))
            .Concat(states.Where(state => state.Machine == machine && state.Node["on"] is not null)
                .Select(state => new ControllerTransition(state, ReadConditions(state.Node, state.Node["on"]!), null, 0)));

    private ControllerTransition[] ReadWays(ContentNode node, ControllerMachine machine) =>
        [.. node.Children.Where(child => child.Tag is "To" or "Leave").SelectMany(child => ReadWay(child, machine))];

    /// <summary>One way for each alternative in <c>when="!open | Grade = 2"</c>. Without any condition it is taken at the end of the clip.</summary>
    private IEnumerable<ControllerTransition> ReadWay(ContentNode node, ControllerMachine machine)
    {
        node.Expect(node.Tag, "state", "when", "after", "fade");
        var target = node.Tag == "Leave" ? null : FindTarget(node, machine);
        // Without "when" the split still gives one empty text, and so one way without conditions.
        foreach (var alternative in (node["when"] ?? "").Split('|'))
        {
            var conditions = ReadConditions(node, alternative);
            // No time is needed only if there are conditions and no "after". So "Close" alone acts
            // at any moment, no condition at all means 1, the end of the clip, and after=".5"
            // always counts, with conditions or without.
            yield return new(target, conditions, node["after"] is null && conditions.Length > 0 ? null : node.Read("after", 1f), node.Read<float>("fade"));
        }
    }

    /// <summary>A state or machine beside the way, or the only one of that name in the layer.</summary>
    private ControllerState FindTarget(ContentNode node, ControllerMachine machine)
    {
        var name = node.Require("state");
        var found = states.Where(state => state.Name == name).ToArray();
        // The order matters: a state in the same machine, then the default of the first machine so
        // named, then a state elsewhere if its name is unique. Machine defaults are set by now,
        // because ReadStates has finished. The layer's root can't be a target by name.
        return Array.Find(found, state => state.Machine == machine)
            ?? machines.Find(entry => entry.Machine.Name == name && entry.Machine.Parent is not null).Machine?.Default
            ?? (found.Length == 1 ? found[0] : null)
            ?? throw node.Error(found.Length > 1 ? $"Several states are called '{name}'." : $"There is no state '{name}'.{Nearest.Hint(name, states.Select(state => state.Name))}");
    }

    private ControllerCondition[] ReadConditions(ContentNode node, string text) =>
        [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(part => ReadCondition(node, part))];

    /// <summary><c>Next</c>, <c>!sleep</c>, <c>Grade = 2</c>, <c>Speed > .5</c></summary>
    private ControllerCondition ReadCondition(ContentNode node, string text)
    {
        // There is at least one word, since ReadConditions drops empty parts. Words are split at
        // spaces only, so "Grade=2" is looked up as a parameter of that name.
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var name = words[0].TrimStart('!');
        var index = parameters.FindIndex(parameter => parameter.Name == name);
        if (index < 0)
        {
            throw node.Error($"There is no parameter '{name}'.{Nearest.Hint(name, parameters.Select(parameter => parameter.Name))}");
        }

        var isTrigger = parameters[index].Type == ParameterType.Trigger;
        var isSwitch = isTrigger || parameters[index].Type == ParameterType.Bool;
        if (words.Length == 1 && isSwitch)
        {
            // "Next" compares with 1 and "!Next" with 0. The trigger mark lets LayerPlayer spend
            // the parameter once a way has used it.
            return new(index, Comparison.Equal, text[0] == '!' ? 0 : 1, isTrigger);
        }

        // Flags can't be compared, and numbers can't stand alone. The invariant culture reads ".5"
        // alike on every system.
        if (words.Length != 3 || isSwitch || !float.TryParse(words[2], CultureInfo.InvariantCulture, out var value))
        {
            throw node.Error($"'{text}' is no condition; write 'Flag', '!Flag' or 'Number > 2'.");
        }

        return new(index, words[1] switch
        {
            "=" => Comparison.Equal,
            "!=" => Comparison.NotEqual,
            ">" => Comparison.Greater,
            "<" => Comparison.Less,
            _ => throw node.Error($"'{words[1]}' compares nothing; write =, !=, > or <."),
        }, value, false);
    }

    private StateBehaviour[] ReadBehaviours(ContentNode owner)
    {
        // Every other child counts as a behaviour, so a new structural tag must be listed here
        // too.
        string[] known = [.. ParameterTags, "Layer", "State", "Machine", "To", "Leave", "FromAny"];
        return [.. owner.Children.Where(node => !known.Contains(node.Tag)).Select(ContentBuilder.ReadRecord<StateBehaviour>)];
    }
}
