namespace Yunfan.Tests;

/// <summary>Pieces of the framework that need the real content.</summary>
public sealed class SharedPiecesTests : PlayTest
{
    const int Star = 1220020, WheatField = 160304, Wood = 101018;

    /// <summary>The corners of all that a graphic draws.</summary>
    static Vertex[] Drawn(Graphic graphic)
    {
        var picture = Pointer.Picture;
        picture.Take();
        var items = Enumerable.Range(0, picture.Count).Select(i => picture[i]).Where(item => ReferenceEquals(item.Graphic, graphic));
        return [.. items.SelectMany(item => picture.Vertices.Slice(item.FirstQuad * 4, item.Quads * 4).ToArray())];
    }

    static T Show<T>() where T : Graphic, new()
    {
        var node = new Node("sample", UIManager.Instance.mUIRoot);
        node.AddBox().Size = new(200, 60);
        return node.Add<T>();
    }

    [Fact]
    public void A_reused_label_shows_its_new_emoji_at_the_size_asked_for()
    {
        var label = Show<EmojiText>();
        label.SetText("[#1]");
        var first = Drawn(label);
        label.SetText("[#2]");
        Assert.NotEqual((first[0].U, first[0].V), (Drawn(label)[0].U, Drawn(label)[0].V));

        float width = first[2].X - first[0].X;
        label.SetEmojiScale(1.5f);
        label.SetEmojiWidth(2);
        Assert.Equal(width * 3, Drawn(label)[2].X - Drawn(label)[0].X, .5);
    }

    [Theory]
    [InlineData("[#1]", false)]
    [InlineData("[#19]", true)]
    public void An_emoji_with_several_frames_plays_them(string text, bool moves)
    {
        var label = Show<EmojiText>();
        label.SetText(text);
        HashSet<(float, float)> seen = [];
        for (int i = 0; i < 8; i++)
        {
            seen.Add((Drawn(label)[0].U, Drawn(label)[0].V));
            game.Step(.05f);
        }
        Assert.Equal(moves, seen.Count > 1);
    }

    [Fact]
    public void Raised_letters_and_tinted_pictures_are_drawn_in_their_colours()
    {
        var letters = Show<TextColor3D>();
        letters.Text = "帆";
        var colours = Drawn(letters).Select(corner => corner.Color).ToList();
        Assert.True(colours[0] == letters.colorList[1] && colours.Contains(letters.colorList[0]) && !letters.colorList.Contains(colours[^1]));

        var picture = Show<ImageGray>();
        (picture.Sprite, picture.bottomColor, picture.m_bActive) = (SpriteManager.GetItem(Wood), Color.Black, true);
        Assert.Equal([Color.Black, picture.topColor], Drawn(picture).Take(2).Select(corner => corner.Color));
    }

    [Fact]
    public void Letters_lean_and_pictures_repeat()
    {
        var letter = Show<Label>();
        letter.Text = "帆";
        float Lean() => Drawn(letter) is var corners ? corners[1].X - corners[0].X : 0;
        letter.Node.Add<Italic>().slope = 5;
        Assert.Equal(5, Lean(), .01f);
        letter.Get<Italic>().Enabled = false;
        Assert.Equal(0, Lean());

        var tiles = Show<TiledImage>();
        tiles.Texture = new(50, 50) { Repeat = true };
        var drawn = Drawn(tiles);
        Assert.Equal((4, 1.2f), (drawn[2].U - drawn[0].U, drawn[0].V - drawn[2].V));

        var copies = Show<SimpleMeshDupCtrl>();
        (copies.Sprite, copies._offset) = (SpriteManager.GetItem(Wood), new(10, 0));
        copies.DuplicateMesh(new(2, -1));
        Assert.Equal([0, 0, 210, 210, 420, 420], Drawn(copies).Chunk(4).Select(quad => quad[0].X - Drawn(copies)[0].X));
        Assert.Equal([0, 60], Drawn(copies).Chunk(4).Take(2).Select(quad => quad[0].Y - Drawn(copies)[0].Y));
    }

    [Fact]
    public void An_instance_of_a_material_is_nobody_elses()
    {
        AssetSystem.Instance.LoadAndInstanceAsset<Material>(Star).Set("_Gray", 1);
        Assert.Equal(0, AssetSystem.Instance.LoadAsset<Material>(Star).Gray);
    }

    [Fact]
    public void An_effect_can_be_stopped_while_its_sound_still_loads()
    {
        var rows = Table.StaticTableDao<Table.TableSoundRes>.dicKeyInt;
        var unheard = rows.Values.First(row => row.type == (int)EAudioType.Effect);
        AssetSystem.Instance.AddMemAudio(unheard.resourceID, null);      // as if it had not been loaded at the start
        var channel = AudioManager.Instance.PlaySound(unheard.id);
        AudioManager.Instance.StopSound(unheard.id);
        AudioManager.Instance.OnUpdate(0);
        game.Until(() => AssetSystem.Instance.GetMemAudio(unheard.resourceID), "the sound is loaded", timeStands: true);
        Assert.False(channel.audioSource.IsPlaying);
    }

    [Fact]
    public void An_asset_can_come_from_the_web()
    {
        var status = Assets.LoadAssetAsync(UrlConfig.statusUrl, typeof(TextAsset));
        var missing = Assets.LoadAssetAsync(UrlConfig.statusUrl + "/none", typeof(TextAsset));
        game.Until(() => status.isDone && missing.isDone, "both have ended");
        Assert.Equal(("0", true), (((TextAsset)status.asset).text, missing.Failed));
    }

    [Fact]
    public void A_new_building_is_shown_by_its_own_picture()
    {
        game.EnterCity();
        var page = (LCNewBuildingUI)UIManager.Instance.OpenPage(nameof(LCNewBuildingUI), new ItemInfo(WheatField, 1));
        game.Do("sleep 1.5\nshot new-building");
        Assert.NotSame(BagConfig.Instance.GetConfig(WheatField).GetSprite(), page.view.imgBuilding.Sprite);
    }

    [Fact]
    public void Gains_in_flight_end_with_the_effects_of_the_city()
    {
        game.EnterCity();
        game.Pass(1);
        UIManager.Instance.OpenPage(nameof(FlyItemUI), new Dictionary<int, long> { [Wood] = 5 }, System.Numerics.Vector3.Zero);
        game.Pass(.5f);
        Assert.True(Scene.Find<FlyBuildItem>());
        CityMapModel.Instance.KillEffectInSequence();
        game.Step();
        Assert.False(Scene.Find<FlyBuildItem>());
    }

    /// <summary>A second finger may open the page again.</summary>
    [Theory]
    [InlineData("drag CityClimbTowerRewardUI/list 0,600 0.1")]
    [InlineData("open CityClimbTowerRewardUI")]
    public void Rows_come_to_their_places_whatever_happens_while_they_slide_in(string deed)
    {
        game.EnterCity();
        game.Do($"open CityClimbTowerRewardUI\nsleep 0.1\n{deed}\nsleep 1.5");
        var list = UIManager.Instance.GetUIPage<CityClimbTowerRewardUI>().view.list;
        var rows = Enumerable.Range(0, list.GetCount()).Select(list.GetCell).Where(row => row).Select(row => row.Box.AnchoredPosition).ToList();
        Assert.InRange(rows.Count, 5, list.GetCount() - 1);
        Assert.Single(rows.Zip(rows.Skip(1), (above, below) => above - below).Distinct());
    }
}
