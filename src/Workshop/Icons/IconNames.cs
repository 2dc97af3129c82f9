namespace Marivos.Workshop;

/// <summary>The names under which tables and code ask for each icon.</summary>
internal static class IconNames
{
    public static readonly (string Icon, string[] Names)[] All =
    [
        // Money and goods
        ("coin", ["ic_common_coin_s", "ic_common_coin_b"]),
        ("coins-2", ["img_get_resource_coin_1", "PIC_coin_pile_1"]),
        ("coins-1", ["PIC_coin_pile_0"]),
        ("coins-3", ["PIC_coin_pile_2"]),
        ("diamond", ["ic_common_diamond_s", "ic_common_diamond_b"]),
        ("diamonds-2", ["img_get_resource_diamond_1", "PIC_diamond_pile_1"]),
        ("diamonds-1", ["PIC_diamond_pile_0"]),
        ("diamonds-3", ["PIC_diamond_pile_2"]),
        ("oil", ["ic_common_gas_s", "img_shop_gas", "img_get_resource_gas_1", "PIC_gas_pile_0"]),
        ("oil-2", ["PIC_gas_pile_1"]),
        ("certificate", ["img_certificate_pile"]),
        ("certificates", ["img_certificate_more", "PIC_certificate_pile_1"]),
        ("invest", ["PIC_port_invest_coin_1", "ic_common_port_invest_coin"]),
        ("exp", ["ic_common_exp_s", "ic_common_exp_b", "ic_common_exp_level"]),
        ("heart", ["ic_status_praise_heart"]),
        ("water", ["ic_common_water_s"]),
        ("bolt", ["ic_common_electric_power_s"]),
        // Marks
        ("clock", ["ic_common_time_s"]),
        ("film", ["ic_common_ad"]),
        ("hammer", ["ic_common_built_s", "ic_common_coin_port_build"]),
        ("up", ["ic_common_levelup"]),
        ("guests", ["ic_population_s", "ic_jiedaikerong_s"]),
        ("keycard", ["ic_resident_s"]),
        ("palette", ["ic_common_change_skin"]),
        ("megaphone", ["ic_tourists_recruit"]),
        ("timer", ["ic_map_port_time"]),
        ("pin", ["ic_map_port_target", "ic_common_map_port_target"]),
        ("anchor", ["ic_common_map_port_stay"]),
        ("camera", ["ic_collected_event_scenery_satistics", "icon_event_head_scenery_take_photo"]),
        ("praise", ["img_event_tourist_like"]),
        // Chests
        ("chest", ["img_collected_progress_chest_small_locked", "img_collected_progress_chest_small_unlocked"]),
        ("chest-open", ["img_collected_progress_chest_small_own"]),
        ("chest-royal", ["img_collected_progress_chest_big_locked", "img_collected_progress_chest_big_unlocked"]),
        ("chest-royal-open", ["img_collected_progress_chest_big_own"]),
        // Facilities
        ("plate", ["Facility_Restaurant"]),
        ("juice", ["Facility_FruitJuiceShop"]),
        ("cinema", ["Facility_Cinema"]),
        ("dress", ["Facility_ClothingShop"]),
        ("gift", ["Facility_GiftStore"]),
        ("paw", ["Facility_PetHouse"]),
        ("cloche", ["Facility_Buffet"]),
        ("beer", ["Facility_Pub"]),
        ("steak", ["Facility_WestrnRestaurant"]),
        ("bed", ["Facility_GuestRoomLv1"]),
        ("bed-2", ["Facility_GuestRoomLv2"]),
        ("suite", ["Facility_PresidentialSuite"]),
        ("gym", ["Facility_Gym"]),
        ("spa", ["Facility_Hydrotherapy"]),
        ("sauna", ["Facility_SaunaRoom"]),
        ("dice", ["Facility_YLZX"]),
        ("binoculars", ["Facility_ObservationDeck"]),
        ("ring", ["Facility_JewelryStore"]),
        ("theatre", ["Facility_OperaHouse"]),
        ("arena", ["Facility_Arena"]),
        ("toilet", ["Facility_Toilet"]),
        ("reception", ["Facility_ServiceCenter", "Facility_ServiceCenter_3F"]),
        ("water", ["Facility_LH_WaterRoom"]),
        ("generator", ["Facility_LH_PowerRoom"]),
        ("engine", ["Facility_LH_DynamicRoom"]),
        // Staff
        ("waiter", ["Staff_Waiter"]),
        ("cook", ["Staff_Chef"]),
        ("hostess", ["Staff_Cashier"]),
        ("salesman", ["Staff_Salesman"]),
        ("singer", ["Staff_Singer"]),
        ("cleaner", ["Staff_Cleaner"]),
        ("coach", ["Staff_GymCoach"]),
        ("bartender", ["Staff_Dealer"]),
        ("masseur", ["Staff_Chiropractor"]),
        ("performer", ["Staff_Performer"]),
        // Missions
        ("coins-1", ["Task_BuildingCollectCoin"]),
        ("helm", ["Task_SailCount"]),
        ("calendar", ["Task_SignIn"]),
        ("key", ["Task_UnlockArea"]),
        ("crane", ["Task_PortInvestCount"]),
        ("book", ["Task_OpenIllustrated"]),
        ("wheel", ["Task_Turntable"]),
        ("suitcase", ["Task_FindGoods"]),
        ("sun", ["Task_Login"]),
        ("order", ["Task_Questionnaire"]),
        ("clipboard", ["Task_DailyTaskCount"]),
        ("film", ["Task_WatchVideo"]),
        ("liner", ["Task_MarivoLv"]),
        // Avatars
        ("deckhand", ["Personal_000001"]),
        ("singer", ["Personal_000002"]),
        ("coach", ["Personal_000003"]),
        ("captain", ["Personal_000004"]),
        ("mechanic", ["Personal_000005"]),
        ("lifeguard", ["Personal_000006"]),
        // Ports
        ("flamingo", ["Miami"]),
        ("lobster", ["Boston"]),
        ("paella", ["Barcelona"]),
        ("tulip", ["Amsterdam"]),
        ("gondola", ["Venice"]),
        ("camel", ["Egypt"]),
        ("dragon", ["HongKong"]),
        ("koala", ["Melbourne"]),
        // Routes
        ("orange", ["ic_route_Miami_1", "img_route_Miami_1"]),
        ("coral", ["ic_route_Miami_2", "img_route_Miami_2"]),
        ("moon", ["ic_route_Miami_3", "img_route_Miami_3"]),
        ("lobster", ["ic_route_Boston_1", "img_route_Boston_1"]),
        ("lighthouse", ["ic_route_Boston_2", "img_route_Boston_2"]),
        ("teapot", ["ic_route_Boston_3", "img_route_Boston_3"]),
        ("olive", ["ic_route_Barcelona_1", "img_route_Barcelona_1"]),
        ("tile", ["ic_route_Barcelona_2", "img_route_Barcelona_2"]),
        ("party", ["ic_route_Barcelona_3", "img_route_Barcelona_3"]),
        ("cheese", ["ic_route_Amsterdam_1", "img_route_Amsterdam_1"]),
        ("tulip", ["ic_route_Amsterdam_2", "img_route_Amsterdam_2"]),
        ("sail", ["ic_route_Amsterdam_3", "img_route_Amsterdam_3"]),
        ("vase", ["ic_route_Venice_1", "img_route_Venice_1"]),
        ("theatre", ["ic_route_Venice_2", "img_route_Venice_2"]),
        ("crown", ["ic_route_Venice_3", "img_route_Venice_3"]),
        ("date", ["ic_route_Egypt_1", "img_route_Egypt_1"]),
        ("cotton", ["ic_route_Egypt_2", "img_route_Egypt_2"]),
        ("pyramid", ["ic_route_Egypt_3", "img_route_Egypt_3"]),
        ("dumpling", ["ic_route_HongKong_1", "img_route_HongKong_1"]),
        ("silk", ["ic_route_HongKong_2", "img_route_HongKong_2"]),
        ("dragon", ["ic_route_HongKong_3", "img_route_HongKong_3"]),
        ("wool", ["ic_route_Melbourne_1", "img_route_Melbourne_1"]),
        ("coffee", ["ic_route_Melbourne_2", "img_route_Melbourne_2"]),
        ("compass", ["ic_route_Melbourne_3", "img_route_Melbourne_3"]),
        // At sea
        (
            "balloon",
            [
                "Event_Hot_Air_Balloon", "Event_Hot_Air_Balloon_mission", "img_pop_Event_Hot_Air_Balloon_mission",
                "img_dialog_Event_Hot_Air_Balloon_mission", "Event_illustrated_Hot_Air_Balloon",
                "Event_illustrated_New_Hot_Air_Balloon", "icon_event_head_extra_tourist_ballon", "img_event_extra_tourist_ballon",
            ]
        ),
        (
            "statue",
            [
                "Event_Statue", "Event_Statue_mission", "img_pop_Event_Statue_mission", "img_dialog_Event_Statue_mission",
                "Event_illustrated_Statue",
            ]
        ),
        (
            "rainbow",
            [
                "Event_Rainbow", "Event_Rainbow_mission", "img_pop_Event_Rainbow_mission", "img_dialog_Event_Rainbow_mission",
                "Event_illustrated_Rainbow",
            ]
        ),
        (
            "aurora",
            [
                "Event_Aurora", "Event_Aurora_mission", "img_pop_Event_Aurora_mission", "img_dialog_Event_Aurora_mission",
                "Event_illustrated_Aurora",
            ]
        ),
        (
            "whale",
            [
                "Event_Whale", "Event_Whale_mission", "img_pop_Event_Whale_mission", "img_dialog_Event_Whale_mission",
                "Event_illustrated_Whale",
            ]
        ),
        (
            "sunset",
            [
                "Event_Sunset_Glow", "Event_Sunset_Glow_mission", "img_pop_Event_Sunset_Glow_mission",
                "img_dialog_Event_Sunset_Glow_mission", "Event_illustrated_Sunset_Glow",
            ]
        ),
        (
            "dolphin",
            [
                "Event_Dolphin", "Event_Dolphin_mission", "img_pop_Event_Dolphin_mission", "img_dialog_Event_Dolphin_mission",
                "Event_illustrated_Dolphin",
            ]
        ),
        ("treasure", ["Event_Treasure", "Event_Treasure_mission"]),
        ("bowtie", ["Event_BowTie", "Event_BowTie_mission"]),
        ("headset", ["Event_Headset", "Event_Headset_mission"]),
        ("guitar", ["Event_Guitar", "Event_Guitar_mission"]),
        ("camera", ["Event_Camera", "Event_Camera_mission"]),
        ("painting", ["Event_Picture", "Event_Picture_mission"]),
        ("wallet", ["Event_Wallet", "Event_Wallet_mission"]),
        ("container", ["Event_Container", "Event_illustrated_SmallContainer", "icon_event_head_cantainer_002", "img_event_cantainer_002"]),
        ("crate", ["Event_illustrated_WoodenBox", "icon_event_head_cantainer_001", "img_event_cantainer_001"]),
        ("container-2", ["Event_illustrated_LargeContainer", "icon_event_head_cantainer_003", "img_event_cantainer_003"]),
        (
            "helicopter",
            [
                "Event_Helicopter", "Event_illustrated_Helicopter", "icon_event_head_extra_tourist_helicopter",
                "img_event_extra_tourist_helicopter",
            ]
        ),
        ("tip", ["Event_Tip", "Event_illustrated_Tip_2"]),
        ("praise", ["Event_illustrated_Tip_1"]),
        ("toast", ["Event_illustrated_Tip_3"]),
        // On the bill of a room
        ("plate", ["ic_settlement_Buffet_s"]),
        ("juice", ["ic_settlement_juice_s"]),
        ("cinema", ["ic_settlement_cinema_s"]),
        ("spa", ["ic_settlement_HotSpringspa_s"]),
        ("gym", ["ic_settlement_Gym_s"]),
        ("dice", ["ic_settlement_Entertainmentcenter_s"]),
        ("beer", ["ic_settlement_bar_s"]),
        ("bed", ["ic_settlement_room_1_s"]),
        ("suite", ["ic_settlement_room_2_s"]),
        ("shirt", ["ic_settlement_cloth_s"]),
        // In a line of text
        ("coin", ["sprite/0"]),
        ("diamond", ["sprite/2"]),
        ("keycard", ["sprite/8", "emoji_collection_2_10"]),
        ("wallet", ["emoji_collection_2_2"]),
        ("shoe", ["emoji_collection_2_7"]),
        ("timer", ["emoji_collection_2_9"]),
    ];
}
