/*
 * Follows the preload of AbUISystem, which first loads a list prefab and then the assets its
 * AbBookRes names. The tests cover its progress, the retry after a missing or unreadable list, and
 * texts that survive a reload without their bundle.
 */
namespace Hushery.Game.Tests.Content.UiAssets;

public class PreloadTests : ContentTest
{
    private static AbUISystem Ui => ABSystem.ui;

    [Fact]
    public void WhatTheListNamesIsMeasuredAndStaysOpen()
    {
        const string cover = "Assets/Bundle/BookPreview/Icon/1.png";
        Publish(DataTable, "BookPreview/Icon", [], ("1.png", Dot));
        Publish(DataTable, "BookPreview", [], Text("icon.prefab", $"<Object><AbBookRes objs='{Card};{Note};{cover};Assets/Bundle/Gone.png'/></Object>"));
        Start();
        Assert.False(Ui.IsPreLoadDone());
        Ui.PreLoad();
        Assert.Equal((0f, 0, false), (Ui.GetPreLoadProgress(), Ui.GetAllSize(), Ui.IsPreLoadDone()));

        Until(Ui.IsPreLoadDone);
        // The list itself counts as a task. With its four entries that makes five, of which
        // Gone.png can't load: 4 / 5 = 0.8. The preload is done all the same.
        Assert.Equal((0.8f, 4), (Ui.GetPreLoadProgress(), Ui.hadLoaded));
        Assert.Equal(Ui.m_preLoadData.Sum(task => task.abConfigItem!.size), Ui.GetAllSize());

        // What was preloaded must still be usable after its tag is cleared and a sweep has run.
        Assets.ClearAssetTag(AbTag.Global);
        Sweep();
        Assert.False(ResourceManager.Instance.LoadAssetBundleUI(Card)!.IsTemplate);
        Assert.NotNull(BookItemManage.Instance.ShowIcon(1));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<Object/>")]
    [InlineData("<Obj")]
    public void WithoutItsListThePreloadAsksForItAgain(string? template)
    {
        if (template != null)
            Publish(DataTable, "BookPreview", [], Text("icon.prefab", template));
        Start();
        Ui.PreLoad();
        Until(() => Client.NetworkAlert != null);
        // The index was requested a second time before the alert appeared.
        Assert.Equal((false, 2), (Ui.IsPreLoadDone(), Client.Count($"/resources/{DataTable}/1.0/7/config")));

        Withdraw(DataTable, "BookPreview");
        Publish(DataTable, "BookPreview", [], Text("icon.prefab", $"<Object><AbBookRes objs='{Card}'/></Object>"));
        Client.NetworkAlert!.OnConnectNetworkClick();
        Until(Ui.IsPreLoadDone);
        // The list and its one entry, Card.
        Assert.Equal(2, Ui.hadLoaded);
    }

    [Fact]
    public void TheTextsStayWhenTheBundleOfTheNewOnesIsNotOpen()
    {
        Publish(DataTable, "Data/Common", [], Text("t_localization.bytes"));
        Start();
        new XlsxData().GetLocalizationData();
        Assert.True(CTextManager.Instance.IsTextLoaded());
    }
}
