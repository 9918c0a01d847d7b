using BenchmarkDotNet.Attributes;
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Bench;

/// <summary>The open shop, with payments prepared and the free award counting down.</summary>
[MemoryDiagnoser, WarmupCount(5), IterationCount(15)]
public class ShopBenchmarks
{
    private const string CountingDown = """{"code":200,"msg":"","data":{"countdown":3600,"item_list":[{"id":2,"num":5}]}}""";

    private RunningClient client = null!;
    private ChargeMoneyForm shop = null!;

    [GlobalSetup]
    public void OpenTheShop()
    {
        MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
        client = new RunningClient();
        client.SeesTheEnd();
        client.Services.PrepareStanding("/api_getNewMallAwardStatus", PreparedReply.Status(200, CountingDown));
        client.Tap("Bar/Diamonds");
        client.Sees("$19.99");
        client.Press("Have a look");
        client.Run(2);
        shop = CUIManager.Instance.GetForm<ChargeMoneyForm>(UIFormName.ChargeMoneyForm)!;
    }

    [GlobalCleanup]
    public void Stop() => client.Dispose();

    /// <summary>With the frame that lays them out.</summary>
    [Benchmark]
    public void BuildCells()
    {
        shop.BuildLists();
        Loop.Step(0);
    }

    /// <summary>Too short for a timer to tick, however often it is run.</summary>
    [Benchmark]
    public void FrameBetweenTicks() => Loop.Step(1e-8f);
}
